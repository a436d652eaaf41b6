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

    readonly GameRun game;
    readonly ILookup<string, string> textsBySeries, seriesByPattern;
    readonly HashSet<(string Path, string Series)> tried = [];

    public SeriesChecker(GameRun game)
    {
        this.game = game;
        var members = TextFolder.Read(game.Loop.Content.PathOf("texts"), LanguageManager.language.ToEnumString())
            .Select(static text => (Series: SeriesOf(text.Key), Text: text.Value)).Where(static member => member.Series.Length > 0).ToList();
        textsBySeries = members.ToLookup(static member => member.Series, static member => Placeholder().Replace(member.Text, SampleNumber));
        seriesByPattern = members.ToLookup(static member => PatternOf(member.Text), static member => member.Series);
    }

    public List<(SceneObject Where, string What)> Read()
    {
        List<(SceneObject, string)> faults = [];
        // A label without a name has a fixed text.
        foreach (var label in game.Loop.Scene.Root.GetAllBelow<Label>().Where(static label => label.Object.Name != nameof(Label)))
        {
            if (seriesByPattern[PatternOf(label.Text)].Distinct().ToList() is not [var series]) continue;
            if (TextChecker.IsShown(label) && tried.Add((label.Object.Path(), series))) faults.AddRange(Try(label, textsBySeries[series]));
        }
        return faults;
    }

    List<(SceneObject, string)> Try(Label label, IEnumerable<string> texts)
    {
        List<(SceneObject, string)> faults = [];
        string original = label.Text;
        var widest = (Text: original, Width: 0f);
        foreach (string text in texts)
        {
            Write(label, text);
            if (TextChecker.FaultOf(label) is { } fault) faults.Add((label.Object, $"\"{text}\" {fault}"));
            if (label.Lines.Size.X > widest.Width) widest = (text, label.Lines.Size.X);
        }
        Write(label, widest.Text);
        faults.AddRange(new OverlapChecker(game).OnEachOther());
        Write(label, original);
        return faults;
    }

    static void Write(Label label, string text)
    {
        label.Text = text;
        label.Object.Rect!.Rebuild();
    }

    static string SeriesOf(string key) => Gear().IsMatch(key) ? "gear" : Series().Match(key).Value;

    /// <summary>The same for a text with placeholders and for that text filled with numbers.</summary>
    static string PatternOf(string text) => Number().Replace(Placeholder().Replace(text, SampleNumber), "#");

    [GeneratedRegex(@"^Item_[A-Za-z]+_(C|B|A|S|SS|SSS)_\d$")]
    private static partial Regex Gear();

    /// <summary>The beginning that the keys of a series share.</summary>
    [GeneratedRegex("""
        ^( Item_(Currency|Pet|Card)_ | ItemName_(Relic|Souvenir|Card)_ | CurrencyDesc_ | CostumeName_ | Costume_Reward_Quote_
         | Skill_(Name|Desc)_(PET_|PASSIVE_)? | Guardian_Name_ | Boss(Sub)?Name_ | MapName_ | Mission_(Title|Condition|Once)_
         | (Product_Desc_)?qvex_(pass|time|step_up|pack_jewel|pack_summer|costume|pack_costume_ticket|pack) | (Trait|Mastery|Meditation|FoxOrb|FoxGrade)_(Name|Desc|Quote)_
         | FoxGradeEffect_ | Penalty_Desc_ | MartialArtsTier_ | BossRaid_Difficulty_ | ScenarioDungeon_(Title|Description)_ | PopupAlbum_Title_
         | Dispatch_Region_Name_Key_ | MonsterCard_Set_Name_ | GuildBot_(Description|Introduction)_ )
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Series();

    [GeneratedRegex(@"\{\d[^}]*\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"\d([\d.,]*\d)?[A-Z]?%?")]
    private static partial Regex Number();
}
