/*
 * Pictures figures in chosen poses on pages of six rows and three columns. Show fills a page with
 * puppets, each already played to its moment and stopped, then draws one frame and has it kept. It
 * takes its pictures itself while it runs, so the order of filling, stepping and taking matters.
 */
using System.Globalization;
using Thornvale.Engine.Figures;

namespace Thornvale.Gallery;

/// <summary>
/// Figures side by side, a row for each: "monsters/mole,monsters/shrew". The further words are the columns: a motion with the second
/// at which it is stopped and any skins, "Attack:.2" or "Idle:0:Tail/Tail_03"; without any, "Idle:0". What a figure can't do stays empty.
/// </summary>
public sealed class CastExhibit : Exhibit
{
    const int Columns = 3, Rows = 6;

    /// <summary>
    /// Empty, because Show calls TakePicture for each page itself.
    /// </summary>
    public override IReadOnlyList<float> Moments => [];

    public override IEnumerable<string> Items(ContentFolder content) => ["monsters/mole,monsters/shrew", "..."];

    public override void Show(Loop loop, ExhibitRequest request)
    {
        new SceneObject("eye").Add<Camera>();
        var page = new SceneObject("page").Add<Page>();
        // Seven figures in four poses make two groups of rows times two of columns, so four
        // pictures.
        foreach (string[] figures in request.Item.Split(',').Chunk(Rows))
        {
            foreach (string[] poses in request.Rest.DefaultIfEmpty("Idle:0").Chunk(Columns))
            {
                page.Cells.Clear();
                // The indices are kept with the puppet, so a pose that is missing leaves its cell
                // empty and the others don't move up.
                foreach (var (row, figure) in figures.Index())
                    foreach (var (column, pose) in poses.Index())
                        if (Pose(loop, figure, pose.Split(':')) is { } puppet) page.Cells.Add((column, row, puppet));
                // Pose steps without drawing, so this step is what puts the finished page into the
                // frame that TakePicture keeps.
                loop.Step();
                request.TakePicture();
            }
        }
    }

    /// <summary>
    /// Gives null when the figure lacks the motion, before the puppet joins the loop. The words are
    /// motion, second and skins; the second is required, and what follows it is worn.
    /// </summary>
    static Puppet? Pose(Loop loop, string figure, string[] words)
    {
        var puppet = new Puppet(loop.Figures.Get(figure));
        if (!puppet.Has(words[0])) return null;
        if (words.Length > 2) puppet.Wear(words[2..]);
        puppet.Play(words[0]);
        loop.Figures.Add(puppet);
        float seconds = float.Parse(words[1], CultureInfo.InvariantCulture);
        // Runs at least once, even for second 0. At 60 frames a second, .2 would take frames 0 to
        // 12, so 13 steps.
        for (int frame = 0; frame <= seconds * Loop.FramesPerSecond; frame++) loop.Step(draw: false);
        // Stops the puppet, as the loop steps on for the later cells and for the page itself.
        puppet.Speed = 0;
        return puppet;
    }

    sealed class Page : Visual
    {
        static readonly Color Paper = Color.Parse("#B9D0A8"), Ink = Color.Parse("#10163C");

        public List<(int Column, int Row, Puppet Puppet)> Cells { get; } = [];

        protected override void Draw(DrawList list, Camera camera)
        {
            var cell = Rendering.ViewSize / new Vector2(Columns, Rows);
            list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Paper));
            foreach (var (column, row, puppet) in Cells)
            {
                var frame = puppet.Data.Frame;
                float scale = MathF.Min(cell.X / frame.Size.X, cell.Y / frame.Size.Y) * .8f;
                // The middle of the cell's bottom edge; row 0 is at the top, five cells up.
                var below = new Vector2(column + .5f, Rows - row - 1) * cell;
                // Puts the frame's lower edge 14% up the cell, above the motion's name. With at
                // most 80% for the figure, 6% stays free at the top.
                var foot = below + new Vector2(-frame.Center.X * scale, cell.Y * .14f - frame.Min.Y * scale);
                puppet.Draw(list, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(new Vector3(foot, 0)), Paint.Plain);
                Caption.Draw(list, puppet.Playing ?? "", below + new Vector2(0, 8), new FontStyle(20), Ink);
            }
        }
    }
}
