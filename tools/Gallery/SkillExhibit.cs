using System.Globalization;
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Services;
using Thornvale.Practice;

namespace Thornvale.Gallery;

/// <summary>
/// The hero's skills against dummies, a row of pictures for each: "RapierActive11,ShanSpecial21", a family ("Hammer"), or "all" for the
/// contact sheet. Further words: "mastered", "areas" to mark what is hit, "to:90" to turn the scene by degrees, "stage:40" for another
/// place, and "pictures:12", "from:.2", "every:.05" for the moments.
/// </summary>
public sealed class SkillExhibit : Exhibit
{
    const float SettleTime = 1.2f;

    /// <summary>The first dummy is the target, at the weapon's preferred range.</summary>
    static readonly Vector3[] Crowd = [new(0, 0, 0), new(1.6f, 0, 1.6f), new(1.2f, 0, -2), new(-7.6f, 0, -3), new(-6, 0, 5)];

    public override IReadOnlyList<float> Moments => [];

    public override IEnumerable<string> Items(ContentFolder content) => ["all", .. SkillSandbox.Families, "RapierActive11", "..."];

    /// <summary>Numbers of hits are dropped when the clock has gone on before they are shown, and taking pictures is slow.</summary>
    public override Loop MakeLoop() => new(new LoopSettings { Clock = new StoppedClock() });

    public override void Show(Loop loop, ExhibitRequest request)
    {
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        var player = Sandbox.Start();
        player.Stage.CurStage = (int)Number(request, "stage", 1);
        var scene = BattleScene.Create();
        loop.Step();
        // Bars and buttons would be most of the sheet.
        foreach (var screen in scene.GetAllBelow<Canvas>()) screen.IsEnabled = false;
        if (request.Rest.Contains("mastered")) SkillSandbox.GrantMasteries();
        var title = MakeTitle();
        var names = request.Item == "all" ? SkillSandbox.Families : request.Item.Split(',');
        foreach (string key in names.SelectMany(static name => SkillSandbox.Families.Contains(name) ? SkillSandbox.SkillsOf(name) : [name]))
        {
            title.Text = key;
            var skill = SetUp(loop, request, key);
            SkillSandbox.Use(skill);
            Photograph(loop, request, key);
            for (var link = skill; link is not null; link = link.ChainedSkill) link.Clear();
        }
    }

    static Label MakeTitle()
    {
        var canvas = Canvas.Make("Title");
        canvas.IsOnTop = true;
        var plate = new SceneObject("Words", canvas.Object);
        plate.Add<Rect>().Stretch(new Vector2(0, .32f), new Vector2(1, .38f), Vector2.Zero, Vector2.Zero);
        var title = plate.Add<Label>();
        (title.FontSize, title.Edge) = (52, Color.Black);
        return title;
    }

    static SkillBase SetUp(Loop loop, ExhibitRequest request, string key)
    {
        var skill = SkillSandbox.Arm(key);
        SkillSandbox.Open();
        FXManager.Flush(eFXLayerLevel.DEEP);
        var ahead = new Vector3(Math.Clamp(skill.Parameter!.Range - .5f, 2, 3.6f), 0, 0);
        float turn = Number(request, "to", 0);
        SkillSandbox.PlaceDummies([.. Crowd.Select(place => Game.Battle.Units.Ground.Turned(ahead + place, turn))]);
        if (request.Rest.Contains("areas"))
            for (var link = skill; link is not null; link = link.ChainedSkill) link.OnAreaLaid.Add(Mark);
        Run(loop, SettleTime);
        UIFxManager.Flush(eFXLayerLevel.DEEP);
        return skill;
    }

    static void Mark(SkillArea area) => area.Skill.Parameter!.AoeModel.DrawArea(area.Point, area.Direction, .3f);

    static void Photograph(Loop loop, ExhibitRequest request, string key)
    {
        float every = Number(request, "every", key.Contains("Normal") ? .08f : key.Contains("Special") ? .5f : .24f);
        int pictures = (int)Number(request, "pictures", 6);
        for (int i = 0; i < pictures; i++)
        {
            Run(loop, i == 0 ? Number(request, "from", every / 2) : every);
            request.TakePicture();
        }
    }

    /// <summary>Effects move only when they are drawn; trails and sparks look right with every second frame.</summary>
    static void Run(Loop loop, float seconds)
    {
        for (int left = Math.Max(1, (int)MathF.Round(seconds * Loop.FramesPerSecond)); left > 0; left--) loop.Step(draw: left % 2 == 1);
    }

    static float Number(ExhibitRequest request, string name, float usual) =>
        request.Rest.FirstOrDefault(word => word.StartsWith(name + ":", StringComparison.Ordinal)) is { } found
            ? float.Parse(found[(name.Length + 1)..], CultureInfo.InvariantCulture)
            : usual;

    sealed class StoppedClock : TimeProvider
    {
        readonly DateTimeOffset now = System.GetUtcNow();

        public override DateTimeOffset GetUtcNow() => now;
    }
}
