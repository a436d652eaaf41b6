/*
 * Collects the text keys that the tables, enum names, game code and screens need, and reports
 * those that the source language lacks. Check first has Read compare the languages with the
 * source; the source's keys then serve as the list that all later steps look in. Faults are
 * gathered rather than thrown, so one run shows them together. Code and screens are searched as
 * plain text by the regular expressions here, so a new way of asking for a text needs a pattern of
 * its own. Untranslated stands apart from Check and finds texts that merely repeat the source.
 */
using System.Text.RegularExpressions;
using Thornvale.GameData.Rules;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

/// <summary>Every key that a row, the code or a screen uses exists in all languages, with the same placeholders and markup.</summary>
static partial class TextRules
{
    /// <summary>A single word may be the same in two languages: a name, "OK", "Level {0}".</summary>
    const int FewestWordsToTranslate = 2;

    /// <summary>Longer texts that are the same in several languages.</summary>
    static readonly HashSet<string> ProperNames = ["Thornvale Crest", "En garde!", "Big Bang"];

    /// <summary>Words in the code that look like a key and are none.</summary>
    static readonly HashSet<string> NoKeys =
    [
        "CutScene_Arrival", "CutScene_Boss", "CutScene_Guardian", "Dream_IceDragon", "Dream_Kirin", "Dream_Phoenix",
        "Mastery_reset", "Summon_Costume_Special", "Summon_Equipment", "Summon_Pet",
    ];

    /// <summary>
    /// Read must come first, as it returns the keys to look in. It also holds the other languages
    /// to the source, so a key found there needs no second search by language.
    /// </summary>
    public static void Check(SpecTables data, string root, Faults faults)
    {
        string folder = Path.Combine(root, "content", "texts");
        var texts = Read(folder, faults);

        // The owner travels with the key so that the message can say which row or enum asks for
        // it.
        foreach (var (key, owner) in Rows(data).Concat(Kinds()).Concat(Groups(data)).Concat(Singulars(data, folder)))
            if (!texts.Contains(key)) faults.Add($"content/texts lacks {key} ({owner})");
        Asked(texts, root, faults);
    }

    /// <summary>
    /// Walks the source's keys in each language and returns those keys. A missing text is reported
    /// at once and its marks are not compared, since there is nothing to compare.
    /// </summary>
    static HashSet<string> Read(string folder, Faults faults)
    {
        var source = TextFolder.Read(folder, TextFolder.Source);
        foreach (string language in TextFolder.Languages)
        {
            var texts = TextFolder.Read(folder, language);
            foreach (var (key, english) in source)
            {
                if (!texts.TryGetValue(key, out string? text)) faults.Add($"content/texts/{language} lacks {key}");
                else if (Marks(text) != Marks(english))
                    faults.Add($"content/texts/{language}, {key}: has [{Marks(text)}] where English has [{Marks(english)}]");
            }
        }
        return [.. source.Keys];
    }

    /// <summary>Texts that still wait for their translation.</summary>
    public static IEnumerable<string> Untranslated(string folder)
    {
        // Reports a text when it equals the source text of the same key, has at least
        // FewestWordsToTranslate words and is no listed name. A key that the source lacks yields
        // null here and so never counts as a repetition.
        var source = TextFolder.Read(folder, TextFolder.Source);
        // Marks give way to a space before words are counted, so "Level {0}" counts as one word
        // and may stay. The space also keeps words apart that only a tag divides: "Big<b>Bang"
        // counts as two.
        return from language in TextFolder.Languages
               where language != TextFolder.Source
               from text in TextFolder.Read(folder, language)
               where text.Value == source.GetValueOrDefault(text.Key) && Word().Count(Mark().Replace(text.Value, " ")) >= FewestWordsToTranslate
                   && !ProperNames.Contains(text.Value)
               select $"content/texts/{language}, {text.Key}: repeats the English text; translate it, or list a name in TextRules.ProperNames";
    }

    /// <summary>The marks to compare. Number formats may differ between languages.</summary>
    static string Marks(string text) =>
        string.Join(' ', Mark().Matches(text).Select(mark => NumberFormat().Replace(mark.Value, "}")).Order(StringComparer.Ordinal));

    /// <summary>A placeholder or a markup tag.</summary>
    [GeneratedRegex(@"\{[^{}]*\}|<[^<>]+>")]
    private static partial Regex Mark();

    /// <summary>
    /// Matches from the colon to the closing brace, and Marks puts the brace back: "{0:N0}" and
    /// "{0}" both compare as "{0}". A tag without a closing brace is left as it is.
    /// </summary>
    [GeneratedRegex(@":[^}]*\}")]
    private static partial Regex NumberFormat();

    /// <summary>
    /// A letter followed by letters or apostrophes, so "don't" is one word and digits are none.
    /// </summary>
    [GeneratedRegex(@"\p{L}[\p{L}']*")]
    private static partial Regex Word();

    /// <summary>Names that a row gives.</summary>
    static IEnumerable<(string Key, string Owner)> Rows(SpecTables data)
    {
        // The prefixes must match those with which the game builds its keys. Filtered rows need no
        // text: skills whose desc is null or "NONE", monsters without a name_key, and scenario
        // rows that are neither dialogue nor speech bubble or that show an emoticon.
        return
        [
            .. Of(data.SpecItem.All, row => [row.name_key]),
            .. Of(data.SpecAlbum.All, row => ["PopupAlbum_Title_" + row.name_key]),
            .. Of(data.SpecCostume.All, row => ["CostumeName_" + row.name_key, "Costume_Reward_Quote_" + row.name_key]),
            .. Of(data.SpecSkill.All.Where(row => row.desc is not (null or "NONE")),
                row => ["Skill_Name_" + row.desc, "Skill_Desc_" + row.desc]),
            .. Of(data.SpecPassiveSkill.All, row => ["Skill_Name_" + row.name_key]),
            .. Of(data.SpecGuardianSkill.All, row => ["Guardian_Name_" + row.name]),
            .. Of(data.SpecMonster.All.Where(row => row.name_key is not null),
                row => ["BossName_" + row.name_key, "BossSubName_" + row.name_key]),
            .. Of(data.SpecQuest.All, row => ["Mission_Title_" + row.name_key]),
            .. Of(data.SpecShop.All, row => [row.product_id, "Product_Desc_" + row.product_id]),
            .. Of(data.SpecFoxGrade.All, row => [row.name_key]),
            .. Of(data.SpecFoxOrb.All, row => [row.name_key, row.desc_key]),
            .. Of(data.SpecDreamTree.All, row => [row.name_key]),
            .. Of(data.SpecMasteryTree.All, row => [row.group_name]),
            .. Of(data.SpecTraitTree.All, row => [row.group_name]),
            .. Of(data.SpecMeditationTree.All, row => [row.group_name]),
            .. Of(data.SpecMeditationQuote.All, row => [row.quote]),
            .. Of(data.SpecNotification.All, row => [row.title_key, row.desc_key]),
            .. Of(data.SpecStage.All, row => ["MapName_" + row.bg_resource]),
            .. Of(data.SpecDispatch.All, row => ["Dispatch_Region_Name_Key_" + row.key]),
            .. Of(data.SpecBossRaidDifficulty.All, row => ["BossRaid_Difficulty_" + row.id]),
            .. Of(data.SpecScenario.All.Where(row => row.main_type is eScenarioMainType.DIALOGUE or eScenarioMainType.SPEECH_BUBBLE
                && row.sub_type != eScenarioSubType.EMOTICON),
                row => ["Dialogue_" + row.action_key]),
        ];

        // Makes one pair for each name of each row. A name that is null turns into "a name", which
        // is then reported as a lacking key together with the table and the row's id, so an empty
        // column does not slip through.
        static IEnumerable<(string, string)> Of<T>(IEnumerable<T> rows, Func<T, string?[]> names) where T : SpecRow =>
            from row in rows
            from name in names(row)
            select (name ?? "a name", $"{typeof(T).Name}.json, {row.id}");
    }

    /// <summary>Names that the code makes of a value's name.</summary>
    static IEnumerable<(string Key, string Owner)> Kinds() =>
    [
        .. Of<eHeroEffect>("HeroEffect_", "HeroEffect_JustName_", "HeroEffect_JustValue_"),
        .. Of<eStat>("ShowValue_", "ShowJustName_", "ShowJustValue_"),
        .. Of<eFoxGradeEffect>("FoxGradeEffect_"),
        .. Of<eMissionType>("Mission_Condition_"),
        .. Of<eContentUnlockType>("ContentUnlock_Condition_"),
        .. Of<eContentUnlockKey>("ContentUnlock_Opened_"),
        .. Of<eStageEnterConditionType>("StageEnterCondition_"),
        .. Of<eStagePenalty>("Penalty_Desc_"),
        .. Of<eStageType>("StageType_"),
        .. Of<eScenarioActor>("ActorName_"),
        .. Of<eCurrencyType>("CurrencyDesc_"),
        .. Of<eWeaponType>("Weapon_Type_"),
        .. Of<eCloverBuffType>("CloverBuff_"),
    ];

    /// <summary>
    /// Joins each beginning with each value's name: "StageType_" and DUNGEON_SCENARIO give
    /// "StageType_DUNGEON_SCENARIO". A value added to one of these enums therefore needs its texts
    /// at once. NONE and None are skipped.
    /// </summary>
    static IEnumerable<(string, string)> Of<T>(params string[] beginnings) where T : struct, Enum =>
        from value in Enum.GetValues<T>()
        where value.ToString() is not ("NONE" or "None")
        from beginning in beginnings
        select (beginning + value, typeof(T).Name);

    /// <summary>Names of numbered groups.</summary>
    static IEnumerable<(string Key, string Owner)> Groups(SpecTables data) =>
    [
        .. from stage in data.SpecStage.All.Where(stage => stage.stage_type == eStageType.DUNGEON_ATTRIBUTE)
            select ($"AttributeDungeon_LevelTitle_{stage.stage_order}", "the attribute dungeon's levels"),
        .. from stage in data.SpecStage.All.Where(stage => stage.stage_type == eStageType.DUNGEON_SCENARIO && stage.stage_order > 0)
           from key in new[] { "ScenarioDungeon_Title_", "ScenarioDungeon_Description_" }
           select (key + stage.stage_order, "the story's chapters"),
        .. from tier in data.SpecMartialArtsTier.All select ($"MartialArtsTier_{tier.id}", "SpecMartialArtsTier.json"),
        .. from set in data.SpecMonsterCardSet.All select ($"MonsterCard_Set_Name_{set.groupId}", "SpecMonsterCardSet.json"),
        .. from boss in data.SpecGuildRaidBoss.All
           from key in new[] { $"PopupGuildRaid_Attribute_Desc_Weak_{boss.weak_attribute}",
               $"PopupGuildRaid_Attribute_Desc_Reg_{boss.reg_attribute}" }
           select (key, "SpecGuildRaidBoss.json"),
        .. from cast in Enumerable.Range(1, 3)
           from key in new[] { 2, 5, 7, 10 }.Select(wave => $"Wave_{wave}_Move")
               .Concat(Enumerable.Range(1, 5).Select(boss => $"Wave_Boss_{boss}"))
           select ($"MonsterCardDungeon_Type_{cast}_{key}", "the arena's talk"),
    ];

    /// <summary>Missions that count to one, where the usual text would read "1 times".</summary>
    static IEnumerable<(string, string)> Singulars(SpecTables data, string folder)
    {
        // The English wording decides whether a singular is needed. Union drops repeated types, so
        // a type used by both guide missions and quests is asked for once. A type without a
        // Mission_Condition_ text is passed over here, because it has no wording to judge.
        var english = TextFolder.Read(folder, TextFolder.Source);
        return from type in data.SpecGuideMission.All.Where(static row => row.value == 1).Select(static row => row.type)
                   .Union(data.SpecQuest.All.Where(static row => row.value == 1).Select(static row => row.type))
               where english.TryGetValue($"Mission_Condition_{type}", out string? text) && CountedPlural().IsMatch(text)
               select ($"Mission_Once_{type}", "a mission that counts to one");
    }

    /// <summary>
    /// Finds the number followed by a word ending in s, with at most one word between: "{0} times"
    /// and "{0} wild wolves" match, "{0} gold" does not.
    /// </summary>
    [GeneratedRegex(@"\{0\} (\w+ )?\w+s\b")]
    private static partial Regex CountedPlural();

    /// <summary>Keys that code and screens use in full, or as a fragment that some key must contain.</summary>
    static void Asked(HashSet<string> texts, string root, Faults faults)
    {
        // Keys without an underscore must be left out, because BeginningOf cannot cut them.
        var beginnings = texts.Where(static key => key.Contains('_')).Select(BeginningOf).ToHashSet();
        // Underscores around each key let a search hit whole words only, and the bar stops a match
        // from running across two keys. With the key Skill_Name_Fire, "Skill_Name_" is found as
        // "_Skill_Name_", but "Skill_Na" is not.
        string allWords = string.Join('|', texts.Select(static key => $"_{key}_"));
        foreach (string file in Directory.GetFiles(Path.Combine(root, "src", "Game"), "*.cs", SearchOption.AllDirectories))
        {
            string code = File.ReadAllText(file);
            // Keys handed straight to a localizing call must exist in full. The set is kept to
            // spare the looser search below from reporting the same key again.
            HashSet<string> asked = [.. AskedByCode().Matches(code).Select(ask => ask.Groups["key"].Value)];
            foreach (string key in asked)
                if (!texts.Contains(key)) faults.Add($"content/texts lacks {key} ({Path.GetFileName(file)})");
            // Here the argument is a fragment from which the game picks some matching line, so one
            // key that contains it is enough.
            foreach (string words in AskedByLuck().Matches(code).Select(ask => ask.Groups["key"].Value))
                if (!texts.Any(key => key.Contains(words)))
                    faults.Add($"content/texts lacks a line for {words} ({Path.GetFileName(file)})");
            // A literal that merely looks like a key is judged only if some real key has the same
            // beginning; other names with underscores would otherwise flood the list. It may be a
            // fragment, hence the search in allWords instead of a full comparison.
            foreach (string words in LikeKeys().Matches(code).Select(word => word.Groups["key"].Value).Except(asked).Except(NoKeys))
                if (beginnings.Contains(BeginningOf(words)) && !allWords.Contains($"_{words.Trim('_')}_"))
                    faults.Add($"content/texts lacks {words} ({Path.GetFileName(file)}); if it is no text, list it in TextRules.NoKeys");
        }
        foreach (var (key, screen) in AskedByScreens(Path.Combine(root, "content", "screens")))
            if (!texts.Contains(key)) faults.Add($"content/texts lacks {key} ({screen}.xml)");
    }

    static IEnumerable<(string Key, string Screen)> AskedByScreens(string folder)
    {
        // Held in an array because AskedByUses goes through the screens again for each key with a
        // parameter.
        var screens = Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories)
            .Select(static file => (Name: Path.GetFileNameWithoutExtension(file), Text: File.ReadAllText(file))).ToArray();
        // A key with a parameter is incomplete in its own screen, so the screens that use this
        // piece supply the rest. One without a parameter is taken as it stands.
        return from screen in screens
               from Match ask in AskedByScreen().Matches(screen.Text)
               from found in ask.Groups["parameter"].Success ? AskedByUses(screen.Name, ask) : [(ask.Groups["key"].Value, screen.Name)]
               select found;

        IEnumerable<(string, string)> AskedByUses(string piece, Match ask) =>
            from screen in screens
            from Match use in Regex.Matches(screen.Text, $$"""<{{piece}}\s[^>]*\b{{ask.Groups["parameter"]}}="(?<value>[^"{]+)["]""")
            select (ask.Groups["key"].Value + use.Groups["value"].Value, screen.Name);
    }

    /// <summary>
    /// Gives "Skill" for "Skill_Name_Fire". The key must contain an underscore: without one IndexOf
    /// returns -1 and the slice throws. LikeKeys guarantees it for words from code.
    /// </summary>
    static string BeginningOf(string key) => key[..key.IndexOf('_')];

    /// <summary>
    /// Takes "key".Localize( and TextLocalize("key"), the latter also with one plain argument
    /// before the key. Braces are excluded, so interpolated strings with holes do not count, and
    /// the comma or bracket after the literal leaves out keys that are joined from parts.
    /// </summary>
    [GeneratedRegex("""
        "(?<key>[^"{}]+)"\.Localize\(|TextLocalize\((\w+, )?"(?<key>[^"{}]+)"[,)]
        """)]
    private static partial Regex AskedByCode();

    /// <summary>Such as those that a constant holds.</summary>
    [GeneratedRegex("""
        "(?<key>(R_)?[A-Z][a-z]\w*_\w+)"
        """)]
    private static partial Regex LikeKeys();

    /// <summary>
    /// Must be the sole argument and a plain literal.
    /// </summary>
    [GeneratedRegex("""
        GetRandomLocalize\("(?<key>[^"]+)"\)
        """)]
    private static partial Regex AskedByLuck();

    [GeneratedRegex("""
        "@(?<key>[^"{]+)(\{(?<parameter>\w+)\})?"
        """)]
    private static partial Regex AskedByScreen();
}
