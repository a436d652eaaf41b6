using System.Numerics;
using System.Text.RegularExpressions;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Feedback;
using Thornvale.GameData.Tables;
using Group = Thornvale.Engine.Screens.Group;

namespace Thornvale.Play.Tests.Screens;

/// <summary>Finds texts on a screen that are cut off, too small or untranslated.</summary>
static partial class TextChecker
{
    const float SmallestFont = 20;

    /// <summary>Lines are measured with the room above and below their letters, and sizes are rounded.</summary>
    static readonly Vector2 Leeway = new(1, 8);

    /// <summary>The same in every language.</summary>
    static readonly string[] ProperNames = ["English", "Deutsch", "Español", "Português", "Rowan"];

    static readonly Dictionary<eLanguage, HashSet<string>> vocabularies = [];

    public static IEnumerable<(SceneObject Where, string What)> Read(SceneObject screen) =>
        from label in screen.GetAllBelow<Label>()
        where label.Text.Length > 0 && IsShown(label)
        let fault = FaultOf(label)
        where fault is not null
        select (label.Object, $"\"{label.Text}\" {fault}");

    public static string? FaultOf(Label label)
    {
        // Speech bubbles animate their size independently.
        float size = label.ShownFontSize * (IsInBubble(label.Object) ? 1 : MathF.Abs(label.Object.WorldScale.Y));
        if (Key().IsMatch(label.Text)) return "is a key, not a text";
        if (UntranslatedWord(label) is { } word) return $"has the untranslated word '{word}'; list a name in TextChecker.ProperNames";
        if (size < SmallestFont - .1f) return $"is only {size:0.#} high in {Room(label)}";
        if (!Holds(label.Object.Rect!.Local, label.Lines)) return $"stands out over its place of {Room(label)}";
        return Holds(WindowOf(label.Object), label.Lines.Transform(label.Object.World)) ? null : "is cut off";
    }

    static bool IsInBubble(SceneObject text) => text.GetInParents<FXSpeechBubble>() is not null || text.Parent?.Name == "animatorQuote";

    static string Room(Label label) => $"{label.Object.Rect!.Width:0} x {label.Object.Rect.Height:0}";

    /// <summary>A Latin word that occurs in no text of the current language. Labels without markup show what players wrote.</summary>
    static string? UntranslatedWord(Label label)
    {
        var language = LanguageManager.language;
        if (language == eLanguage.en || !label.HasMarkup) return null;
        if (!vocabularies.TryGetValue(language, out var known))
            vocabularies[language] = known = new HashSet<string>(
                TextFolder.Read(Loop.Current.Content.PathOf("texts"), language.ToEnumString()).Values.Concat(ProperNames).SelectMany(WordsOf),
                StringComparer.OrdinalIgnoreCase);
        return WordsOf(label.Text).FirstOrDefault(word => !known.Contains(word));
    }

    static IEnumerable<string> WordsOf(string text) => Word().Matches(text).Select(static word => word.Value);

    public static bool IsShown(Label label) => label is { IsRunning: true, Alpha: > 0 } && !IsFolding(label.Object.WorldScale)
        && !label.Object.Lineage().Any(static element => element.Get<Group>() is { Alpha: < .5f });

    /// <summary>A toast is scaled flat while it opens and closes.</summary>
    static bool IsFolding(Vector3 scale) => MathF.Abs(scale.Y) <= MathF.Abs(scale.X) * .99f;

    /// <summary>Where an element can be seen, if need be by scrolling.</summary>
    static Area WindowOf(SceneObject element)
    {
        var window = Rendering.View;
        foreach (var outer in element.Lineage().Reverse())
        {
            if (outer.Get<Group>() is { Clips: true }) window = window.Intersect(outer.Rect!.InWorld);
            if (outer.Get<PanZoom>() is not null) window = outer.Children[0].Rect!.InWorld;
            if (outer.Get<ScrollView>() is { IsEnabled: true } list)
                window = window.Grown(list.Range + new Vector2(list.IsHorizontal ? 1 : 0, list.IsVertical ? 1 : 0) * list.ViewSize);
        }
        return window;
    }

    static bool Holds(Area room, Area words) => room.Grown(Leeway) is var wide && wide.Contains(words.Min) && wide.Contains(words.Max);

    [GeneratedRegex(@"(?<!<[^>]*)[A-Za-z]_[A-Za-z0-9]|\{\d|^@")]
    private static partial Regex Key();

    /// <summary>Three or more Latin letters outside markup, not all of them capitals.</summary>
    [GeneratedRegex(@"(?<!<[^>]*)[A-ZÀ-Þ]*[A-Za-zÀ-ÿ][a-zß-ÿ]{2,}")]
    private static partial Regex Word();
}
