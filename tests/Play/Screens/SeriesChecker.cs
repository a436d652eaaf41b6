/*
 * Guesses from a label's text which family of translation keys it came from, then writes the
 * family's other texts into the label and checks each. Read goes over the labels, PatternOf and
 * SeriesOf find the family, KeysOf lists its members, and Try writes and measures them. The label
 * gets its own text back before the next one is looked at. One checker should serve a whole walk,
 * since it remembers what it has tried.
 */
using System.Text.RegularExpressions;
using Thornvale.Engine.Screens;
using Thornvale.GameData.Tables;

namespace Thornvale.Play.Tests.Screens;

/// <summary>
/// A walk meets only some of the items, skills, bosses or products. Where a label shows one text of such a series, this tries all the
/// others in its place.
/// </summary>
sealed partial class SeriesChecker
{
    const string SampleNumber = "100";

    /// <summary>
    /// Effects and missions are shared by many systems. A label inside a component whose name contains the owner's shows only those that
    /// the owner's table names; the first matching row counts.
    /// </summary>
    static readonly (string Owner, string Table)[] Owners =
    [
        ("GuideMission", "SpecGuideMission"), ("Mastery", "SpecMasteryTree"), ("Trait", "SpecTraitTree"), ("Meditation", "SpecMeditationTree"),
        ("Relic", "SpecRelic"), ("Souvenir", "SpecSouvenir"), ("Bless", "SpecGuardianBless"), ("Album", "SpecAlbum"), ("FoxOrb", "SpecFoxOrb"),
        ("MonsterCardDungeon", "SpecDungeonBuff"), ("MonsterCardSet", "SpecMonsterCardSet"), ("MonsterCard", "SpecMonsterCardOption"),
    ];

    /// <summary>
    /// The order matters: if a text fits several of these, the first one wins.
    /// </summary>
    static readonly string[] SharedSeries = ["HeroEffect_JustName_", "HeroEffect_", "Mission_Condition_"];

    readonly GameRun game;
    readonly OrderedDictionary<string, string> texts;
    /// <summary>
    /// Several keys can share a pattern, since numbers are levelled: "Level {0}" and "Level 37"
    /// both become "Level #".
    /// </summary>
    readonly ILookup<string, string> keysByPattern;
    /// <summary>
    /// A path has at most four names, so the rows of a list usually share one entry and only the
    /// first is tried.
    /// </summary>
    readonly HashSet<(string Path, string Series)> tried = [];

    /// <summary>
    /// The texts are read once, in the language of this moment. A later change of language needs a
    /// new checker.
    /// </summary>
    public SeriesChecker(GameRun game)
    {
        this.game = game;
        texts = TextFolder.Read(game.Loop.Content.PathOf("texts"), LanguageManager.language.ToEnumString());
        keysByPattern = texts.ToLookup(static text => PatternOf(text.Value), static text => text.Key);
    }

    public List<(SceneObject Where, string What)> Read()
    {
        List<(SceneObject, string)> faults = [];
        // A label without a name has a fixed text.
        foreach (var label in game.Loop.Scene.Root.GetAllBelow<Label>().Where(static label => label.Object.Name != nameof(Label)))
        {
            // Keys outside all series yield an empty name, which counts as a candidate too. A text
            // that fits two candidates, neither of them shared, is skipped as ambiguous.
            var candidates = keysByPattern[PatternOf(label.Text)].Select(SeriesOf).Distinct().ToList();
            string series = SharedSeries.FirstOrDefault(candidates.Contains) ?? (candidates is [var only] ? only : "");
            // The label is marked as tried only after it was found to be shown, so a hidden one
            // gets its turn in a later call.
            if (series.Length == 0 || !TextChecker.IsShown(label) || !tried.Add((label.Object.Path(), series))) continue;
            faults.AddRange(Try(label, KeysOf(series, label).Select(key => Placeholder().Replace(texts[key], SampleNumber))));
        }
        return faults;
    }

    IEnumerable<string> KeysOf(string series, Label label)
    {
        var keys = texts.Keys.Where(key => SeriesOf(key) == series);
        if (!SharedSeries.Contains(series)) return keys;
        var classes = label.Object.Lineage().SelectMany(static outer => outer.Components).Select(static component => component.GetType().Name).ToList();
        // The order of Owners decides, not how near the component is to the label. Without an
        // owner no text is tried, because any choice would report texts that never appear there.
        if (Owners.FirstOrDefault(row => classes.Exists(name => name.Contains(row.Owner))).Table is not { } table) return [];
        string rows = game.Loop.Content.ReadText($"tables/{table}.json");
        // The table is searched as plain text. The quotes keep the ending Attack from matching
        // AttackSpeed.
        return keys.Where(key => rows.Contains($"\"{key[series.Length..]}\""));
    }

    /// <summary>
    /// Each text is checked by itself, but overlaps only for the widest, because that check
    /// measures the words of the whole scene anew.
    /// </summary>
    List<(SceneObject, string)> Try(Label label, IEnumerable<string> texts)
    {
        List<(SceneObject, string)> faults = [];
        string original = label.Text;
        // The width starts at zero, so the original stays the widest only if no text of the series
        // has any width.
        var widest = (Text: original, Width: 0f);
        foreach (string text in texts)
        {
            Write(label, text);
            if (TextChecker.FaultOf(label) is { } fault) faults.Add((label.Object, $"\"{text}\" {fault}"));
            if (label.Lines.Size.X > widest.Width) widest = (text, label.Lines.Size.X);
        }
        Write(label, widest.Text);
        faults.AddRange(new OverlapChecker(game).OnEachOther());
        // The scene must look as before, or a walk that compares looks would take the sample text
        // for a change.
        Write(label, original);
        return faults;
    }

    static void Write(Label label, string text)
    {
        label.Text = text;
        label.Object.Rect!.Rebuild();
    }

    /// <summary>
    /// Gear is asked first: Item_Sword_SS_3 is "gear", whatever its kind. Special skills are set
    /// apart, so Skill_Name_7_SPECIAL_1 gives Skill_Name_SPECIAL. Other keys give the matched
    /// beginning, or an empty text.
    /// </summary>
    static string SeriesOf(string key) =>
        Gear().IsMatch(key) ? "gear" : Series().Match(key).Value + (key.StartsWith("Skill_") && key.Contains("_SPECIAL_") ? "SPECIAL" : "");

    /// <summary>The same for a text with placeholders and for that text filled with numbers.</summary>
    static string PatternOf(string text) => Number().Replace(Placeholder().Replace(text, SampleNumber), "#");

    [GeneratedRegex(@"^Item_[A-Za-z]+_(C|B|A|S|SS|SSS)_\d$")]
    private static partial Regex Gear();

    /// <summary>The beginning that the keys of a series share.</summary>
    [GeneratedRegex("""
        ^( Item_(Currency|Pet|Card)_ | ItemName_(Relic|Souvenir|Card)_ | CurrencyDesc_ | CostumeName_ | Costume_Reward_Quote_ | Guardian_Name_
         | Skill_(Name|Desc)_(PET_|PASSIVE_|GUARDIAN_)? | Boss(Sub)?Name_ | MapName_ | Mission_(Title|Condition)_ | HeroEffect_(JustName_|(?!Just))
         | (Product_Desc_)?qvex_(pass|time|step_up|pack_weekly_dream) | (Trait|Mastery|Meditation|FoxOrb|FoxGrade)_(Name|Desc|Quote)_
         | FoxGradeEffect_(?!HeroEffect) | Penalty_Desc_ | MartialArtsTier_ | BossRaid_Difficulty_ | ScenarioDungeon_(Title|Description)_
         | PopupAlbum_Title_ | Dispatch_Region_Name_Key_ | MonsterCard_Set_Name_ | GuildBot_(Description|Introduction)_ )
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Series();

    [GeneratedRegex(@"\{\d[^}]*\}")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Takes separators, one capital and a percent sign along with the digits, so 1,250.5K and 35%
    /// each become a single #. A full stop after the number stays.
    /// </summary>
    [GeneratedRegex(@"\d([\d.,]*\d)?[A-Z]?%?")]
    private static partial Regex Number();
}
