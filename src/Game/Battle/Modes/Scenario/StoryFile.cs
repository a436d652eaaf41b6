/*
 * Turns the rows of a story's set file into scene objects. The constructor groups them: a row
 * without indentation opens a section, and the indented rows below it are its contents.
 * BuildScenes then makes one set for each scene section, while Build can also make any section by
 * name when a script asks for it. New sets are inactive, and the caller decides when they appear.
 */
using Thornvale.Engine.Timelines;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Builds the scene objects of a story from its "sets.txt"; content/timelines/README.md describes the format.</summary>
public sealed class StoryFile
{
    const string SceneKind = "scene";

    readonly string story;
    readonly List<(ContentRow Head, List<ContentRow> Rows)> sections = [];

    /// <exception cref="FormatException">Names the file and the row.</exception>
    public StoryFile(string story)
    {
        this.story = story;
        string file = $"timelines/{story}/sets.txt";
        foreach (var row in ContentRows.Read(file, Loop.Current.Content.ReadText(file)))
        {
            if (!row.IsIndented) sections.Add((row, []));
            else if (sections.Count > 0) sections[^1].Rows.Add(row);
            else throw row.Fault("this needs a scene or a group above it");
        }
    }

    /// <summary>Adds the timeline player, and an inactive set for each scene.</summary>
    public TimelineController BuildScenes(SceneObject root)
    {
        var controller = root.Add<TimelineController>();
        controller.director = root.Add<TimelinePlayer>();
        foreach (var (head, _) in sections.Where(static section => section.Head.Words[0] == SceneKind))
        {
            string name = head.Word(1, "the timeline");
            // Both lists grow together, in file order, because TimelineController uses one index
            // for a timeline and its set.
            controller.listTimeline.Add(Loop.Current.Timelines.Get($"{story}/{name}"));
            controller.listGoTimelineSet.Add(Build(name, root));
        }
        return controller;
    }

    /// <returns>The objects of a scene or group below a new, inactive object.</returns>
    public SceneObject Build(string name, SceneObject parent)
    {
        var set = new SceneObject(name, parent);
        set.SetActive(false);
        // Names must be unique across scenes and groups alike: Single throws if none or more than
        // one matches.
        foreach (var row in sections.Single(section => section.Head.Words[1] == name).Rows)
        {
            string what = row.Word(1, "a name");
            var made = row.Words[0] switch
            {
                "mark" => new SceneObject(what, set),
                "actor" => MakeActor(row, what, set),
                "prop" => MakeProp(row, what, set),
                "effect" => Loop.Current.Effects.Make(what) ?? throw row.Fault($"there is no effect '{what}'"),
                var other => throw row.Fault($"'{other}' is nothing that a set can hold"),
            };
            // An effect is made without a parent, so it joins the set here. The position is then
            // set relative to the set.
            made.SetParent(set, keepsWorldTransform: false);
            made.Position = PositionOf(row);
            made.SetActive(true);
        }
        return set;
    }

    static SceneObject MakeActor(ContentRow row, string name, SceneObject set)
    {
        var role = Option(row, "role") is { } text ? Enum.Parse<eScenarioActor>(text) : eScenarioActor.NONE;
        // A figure takes precedence over a role; with neither, the actor is made for NONE.
        var actor = Option(row, "figure") is { } figure ? ActorTemplates.MakeExtra(figure, name, set) : ActorTemplates.Make(role, name, set);
        if (Option(row, "skin") is { } skin) ((ActorKen)actor).SkinType = Enum.Parse<ActorKen.eActorKenSkinType>(skin);
        if (Option(row, "motion") is { } motion) actor.RestMotion = motion;
        actor.Anim.SetFlip(row.Words.Contains("left"));
        // Hides only the animated body. The actor's own object stays active, so it can still be
        // found and moved.
        actor.Anim.Object.SetActive(!row.Words.Contains("unseen"));
        return actor.Object;
    }

    static SceneObject MakeProp(ContentRow row, string picture, SceneObject set)
    {
        var prop = new SceneObject(picture, set).Add<Sprite>();
        (prop.FacesCamera, prop.UnitSize) = (true, BGTemplates.UnitSize);
        prop.Picture = Loop.Current.Rendering.Pictures.Get(picture);
        prop.Object.Scale = new Vector3(Option(row, "size") is { } size ? row.Number(size, "a size") : 1);
        (prop.SortingLayer, prop.Order) = (SortingLayers.Character, Facing.OrderOf(PositionOf(row).Z));
        return prop.Object;
    }

    /// <summary>
    /// Needs exactly three parts, such as "25,0,-4"; "25,0" is reported as a fault of the row.
    /// </summary>
    static Vector3 PositionOf(ContentRow row) => row.Word(2, "a position").Split(',') is [var x, var y, var z]
        ? new Vector3(row.Number(x, "x"), row.Number(y, "y"), row.Number(z, "z"))
        : throw row.Fault("a position is written x,y,z");

    /// <summary>
    /// Words 0 to 2 are the kind, the name and the position, so the search starts at 3 and a name
    /// such as "skin" is not taken for an option. The value is the next word; an absent option
    /// gives null.
    /// </summary>
    static string? Option(ContentRow row, string name) =>
        Array.IndexOf(row.Words, name, 3) is > 0 and var at ? row.Word(at + 1, $"the {name}") : null;
}
