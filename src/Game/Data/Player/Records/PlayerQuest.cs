using Google.Protobuf.Collections;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>All quests, a list for each category. Quests of one chain follow each other: the next one opens when both rewards are taken.</summary>
public sealed partial class PlayerQuest : IPlayerDataBase
{
    OrderedDictionary<eQuestCategory, List<QuestData>> _dicQuest = [];
    Dictionary<eQuestCategory, List<QuestData>> _dicOpened = [];
    readonly List<QuestData> _listOpened = [];

    /// <summary>The order here is that of <see cref="GetOpenedQuestAll"/>.</summary>
    (eQuestCategory Category, RepeatedField<QuestData> Quests)[] Lists =>
    [
        (eQuestCategory.DAILY, DailyQuests),
        (eQuestCategory.DAILY_PROGRESS, DailyProgressQuest),
        (eQuestCategory.WEEKLY, WeeklyQuests),
        (eQuestCategory.ACHIEVEMENT, AchievementsQuests),
        (eQuestCategory.REPEATED, RepeatedQuests),
        (eQuestCategory.EVENT_SUMMER, EventSummerQuest),
        (eQuestCategory.SEASON_PASS_DAILY, SeasonPassDaily),
        (eQuestCategory.SEASON_PASS_SEASON, SeasonPassSeason),
        (eQuestCategory.FOX_GRADE_DAILY, DailyFoxGrade),
        (eQuestCategory.FOX_GRADE_ACHIEVEMENT, AchievementsFoxGrade),
        (eQuestCategory.NEWBIE, NewbieQuests),
        (eQuestCategory.NEWBIE_PROGRESS, NewbieProgress),
    ];

    public void CheckData()
    {
        foreach (var (category, quests) in Lists)
        {
            // The summer event and the newbie missions create their own quests.
            bool isMadeLater = category is eQuestCategory.EVENT_SUMMER or eQuestCategory.NEWBIE or eQuestCategory.NEWBIE_PROGRESS;
            if (isMadeLater) CheckQuestForInit(quests);
            else CreateAndSetQuest(quests, category, false);
        }
        InitData();
    }

    public void InitData()
    {
        CreateDic();
        UpdateOpenedQuest();
    }

    /// <summary>Rebuilds the category index. Quests without a table row stay stored but are not indexed.</summary>
    public void CreateDic()
    {
        _dicQuest = [];
        foreach (var (category, quests) in Lists) _dicQuest[category] = [.. quests.Where(static quest => quest.Spec is not null)];
    }

    /// <summary>Call after any change that may open or close a quest.</summary>
    public void UpdateOpenedQuest()
    {
        _dicOpened = _dicQuest.ToDictionary(static list => list.Key, static list => list.Value.FindAll(static quest => quest.IsOpened));
        _listOpened.Clear();
        foreach (var category in _dicQuest.Keys) _listOpened.AddRange(_dicOpened[category]);
    }

    /// <summary>Adds the quests of a category that the list lacks.</summary>
    /// <param name="isInitDic">Also rebuilds the indexes.</param>
    public void CreateAndSetQuest(RepeatedField<QuestData> list, eQuestCategory category, bool isInitDic)
    {
        var held = list.Select(static quest => quest.Id).ToHashSet();
        foreach (var row in SpecCall.GetQuestByCategory(category))
            if (held.Add(row.id)) list.Add(new QuestData(row.id));
        list.SortBy(static quest => quest.Id);
        CheckQuestForInit(list);
        if (isInitDic) InitData();
    }

    /// <summary>Links the chains.</summary>
    public static void CheckQuestForInit(RepeatedField<QuestData> list)
    {
        foreach (var quest in list)
        {
            if (quest.Spec is not { prev_id: not 0 } row || list.FirstOrDefault(other => other.Id == row.prev_id) is not { Spec: not null } previous) continue;
            previous.SetNextQuestData(quest);
            quest.SetPrevQuestData(previous);
        }
    }

    /// <summary>Call <see cref="UpdateOpenedQuest"/> after the last reset.</summary>
    public void Reset(eQuestCategory category) => _dicQuest[category].ForEach(static quest => quest.Reset());

    /// <summary>The number of quests whose normal reward is claimed.</summary>
    public int CountRewarded(eQuestCategory category)
    {
        int count = 0;
        foreach (var quest in _dicQuest[category])
            if (quest.IsRewardNormalDone) count++;
        return count;
    }

    public IReadOnlyList<QuestData> GetQuestByCategory(eQuestCategory category) => _dicQuest[category];

    public IReadOnlyList<QuestData> GetOpenedQuestGyCategory(eQuestCategory category) => _dicOpened[category];

    public IReadOnlyList<QuestData> GetOpenedQuestAll() => _listOpened;

    /// <summary>Returns a new list of the quests that a screen shows.</summary>
    public List<QuestData> GetExposableQuestByCategory(eQuestCategory category) => _dicQuest[category].FindAll(static quest => quest.CanExpose);
}
