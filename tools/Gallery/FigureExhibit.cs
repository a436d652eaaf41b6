/*
 * Plays several motions of one figure at once, each in a row of its own. Show sorts the extra
 * words into motions and skins, then makes a puppet per motion from the same figure data,
 * registers it with the loop and hands it to the MotionSheet, which draws the puppets from top to
 * bottom in that order.
 */
using Thornvale.Engine.Figures;

namespace Thornvale.Gallery;

/// <summary>A figure's motions, one below the other; further words choose motions ("Attack_1") and skins ("skin:Tail/Tail_09").</summary>
public sealed class FigureExhibit : Exhibit
{
    const string SkinMark = "skin:";

    static readonly string[] DefaultMotions = ["Idle", "Move", "Attack", "Hurt", "Stun", "Death"];

    public override IReadOnlyList<float> Moments => [0, .06f, .12f, .18f, .24f, .32f, .45f, .6f, .8f];

    /// <summary>
    /// Both kinds of file can give the same name once the ending is cut off, so duplicates are
    /// dropped. Names containing "weapon_" are left out of the list.
    /// </summary>
    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("figures", ".svg").Concat(content.List("figures", ".figure"))
            .Select(static name => name["figures/".Length..name.LastIndexOf('.')]).Where(static name => !name.Contains("weapon_", StringComparison.Ordinal)).Distinct().Order();

    public override void Show(Loop loop, ExhibitRequest request)
    {
        var data = loop.Figures.Get(request.Item);
        string[] motions = [.. request.Rest.Where(static word => !word.StartsWith(SkinMark, StringComparison.Ordinal))];
        // What isn't a motion carries the mark, so cutting off its length leaves the skin's name.
        // Each puppet wears all the skins.
        string[] skins = [.. request.Rest.Except(motions).Select(static word => word[SkinMark.Length..])];
        // Also applies when only skins were given.
        if (motions.Length == 0) motions = DefaultMotions;

        new SceneObject("eye").Add<Camera>();
        var sheet = new SceneObject("sheet").Add<MotionSheet>();
        foreach (string motion in motions)
        {
            var puppet = new Puppet(data);
            puppet.Wear(skins);
            puppet.Play(motion, loop: true);
            loop.Figures.Add(puppet);
            sheet.Puppets.Add(puppet);
        }
    }
}

sealed class MotionSheet : Visual
{
    public List<Puppet> Puppets { get; } = [];

    protected override void Draw(DrawList list, Camera camera)
    {
        var view = Rendering.ViewSize;
        list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Parse("#B9D0A8")));

        // Needs at least one puppet; Show sees to that, since the motions fall back to the default
        // ones.
        float high = view.Y / Puppets.Count;
        for (int i = 0; i < Puppets.Count; i++)
        {
            var puppet = Puppets[i];
            var frame = puppet.Data.Frame;
            // The tighter of width and height decides, so wide figures don't run out of the view.
            float scale = MathF.Min(view.X / frame.Size.X, high / frame.Size.Y) * .86f;
            // The frame's lower edge sits 7% of the row above its bottom. With up to 86% for the
            // figure, another 7% stays free above.
            var foot = new Vector2(view.X / 2 - frame.Center.X * scale, view.Y - (i + .93f) * high - frame.Min.Y * scale);
            puppet.Draw(list, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(new Vector3(foot, 0)), Paint.Plain);
            // Relies on Show having started a motion on each puppet. The name hangs 40 units below
            // the row's top, at the left.
            Caption.Draw(list, puppet.Playing!, new Vector2(view.X * .16f, view.Y - i * high - 40), new FontStyle(34), Color.White, Color.Parse("#10163C"));
        }
    }
}
