/*
 * Keeps one progress record per dungeon type and a list of high scores per stage. The field table
 * ties each type to the property that stores it; CheckData fills gaps in those properties, and
 * InitData then builds the dictionary that GetDungeon reads, so the two must run in that order
 * before a lookup. Wins come in through ClearDungeon, which updates the record and then reports to
 * the mission and shop unlock systems.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The progress in each dungeon type, and the high scores.</summary>
public sealed partial class PlayerDungeon : IPlayerDataBase
{
    /// <summary>
    /// A type without a pair here gets neither repair nor an index entry, so a new dungeon type
    /// needs a line here as well as a stored property.
    /// </summary>
    static readonly FieldTable<eDungeonType> fields = new(typeof(PlayerDungeon),
        (eDungeonType.SCENARIO, nameof(ScenarioDungeon)),
        (eDungeonType.GOLD, nameof(GoldDungeon)),
        (eDungeonType.GEM, nameof(GemDungeon)),
        (eDungeonType.ORB, nameof(OrbDungeon)),
        (eDungeonType.SKILL, nameof(SkillDungeon)),
        (eDungeonType.ATTRIBUTE, nameof(AttributeDungeon)),
        (eDungeonType.MONSTER_CARD, nameof(MonsterCardDungeon)),
        (eDungeonType.TRIAL_TOWER, nameof(TrialTower)),
        (eDungeonType.NECKLACE, nameof(NecklaceDungeon)),
        (eDungeonType.MARTIALARTS, nameof(MartialArtsDungeon)),
        (eDungeonType.GUILDRAID, nameof(GuildRaidDungeon)),
        (eDungeonType.BOSSRAID, nameof(BossRaidDungeon)));

    Dictionary<eDungeonType, DungeonData> _dungeonDic = [];

    public void CheckData()
    {
        foreach (var (type, field) in fields.Entries)
        {
            // A missing record, or one with an empty type, is replaced by a new one. One whose
            // type name can't be parsed keeps its progress and only takes the name that belongs to
            // its property.
            if (field.GetValue(this) is not DungeonData { Type.Length: > 0 } held) field.SetValue(this, new DungeonData(type));
            else if (!Enum.TryParse(held.Type, out eDungeonType _)) held.Type = type.ToEnumString();
        }
    }

    public void InitData()
    {
        _dungeonDic = fields.Entries.ToDictionary(static entry => entry.Key, entry => (DungeonData)entry.Field.GetValue(this)!);
        foreach (var dungeon in _dungeonDic.Values)
        {
            // Stages before CurStage count as cleared: a CurStage of 8 lifts a stored highest
            // stage of 5 to 7, while a stored 9 stays.
            dungeon.HighestClearStage = Math.Max(dungeon.HighestClearStage, dungeon.CurStage - 1);
            if (dungeon.FocusStage == 0) dungeon.FocusStage = dungeon.CurStage;
        }
    }

    /// <summary>Throws for DREAM and NONE, which have no entry.</summary>
    public DungeonData GetDungeon(eDungeonType type) => _dungeonDic[type];

    public IReadOnlyDictionary<eDungeonType, DungeonData> GetDungeonAll() => _dungeonDic;

    /// <summary>Adds an entry with score 0 if there is none.</summary>
    public DungeonHighScoreData GetDungonHighScoreData(eDungeonType type, int stageOrder)
    {
        if (DungeonHighScores.FirstOrDefault(score => score.GetDungeonType() == type && score.StageOrder == stageOrder) is { } held) return held;
        var score = new DungeonHighScoreData { DungeonType = type.ToEnumString(), StageOrder = stageOrder, HighScore = "0" };
        DungeonHighScores.Add(score);
        return score;
    }

    /// <param name="level">The order of the stage that was won.</param>
    public void ClearDungeon(eDungeonType type, int level)
    {
        var dungeon = GetDungeon(type);
        // Tests the win against CurStage as it stood before the win is recorded, so that only a
        // replay of an earlier stage passes; hence it comes before the call below.
        if (level < dungeon.CurStage) ProductUnlockSystem.CheckKey(eProductUnlockKey.DUNGEON_MASTER, false);
        dungeon.ClearDungeon(level);

        if (MissionOf(type) is { } mission) MissionConditionSystem.ReportMission(mission, 1);
        if (type is not (eDungeonType.SCENARIO or eDungeonType.ATTRIBUTE)) MissionConditionSystem.UpdateMission();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.DUNGEON_KEY_1, false);
    }

    /// <summary>The stage that the dungeon's screen selects when it opens.</summary>
    public int GetFocusDungeonStageOrder(eDungeonType dungeonType) => dungeonType == eDungeonType.ATTRIBUTE ? 1 : GetDungeon(dungeonType).FocusStage;

    public void SetFocusDungeonStageOrder(eDungeonType dungeonType, int stageOrder)
    {
        // The getter returns 1 for this type whatever is stored, so there is nothing to save.
        if (dungeonType == eDungeonType.ATTRIBUTE) return;
        GetDungeon(dungeonType).FocusStage = stageOrder;
        PDManager.RequestSave(eUserData.Dungeon);
    }

    /// <summary>Overwrites the trial tower's progress with the server's, even if that is lower.</summary>
    /// <param name="level">The id of the highest cleared stage; 0 if unknown.</param>
    public void CheckClearStageAndInit(eStageType type, int level)
    {
        if (type != eStageType.DUNGEON_TRIAL_TOWER || level == 0 || SpecCall.GetStageById(level) is not { } stage) return;
        var tower = GetDungeon(eDungeonType.TRIAL_TOWER);
        if (tower.CurStage == stage.stage_order + 1) return;
        // For a stage_order of 12, the current and selected stages become 13, and the last entered
        // and highest cleared become 12.
        tower.CurStage = tower.FocusStage = stage.stage_order + 1;
        tower.LastEnteredStage = tower.HighestClearStage = stage.stage_order;
    }

    /// <summary>
    /// For a type that gives null, ClearDungeon still records the win but reports no mission
    /// specific to that dungeon.
    /// </summary>
    internal static eMissionType? MissionOf(eDungeonType type) => type switch
    {
        eDungeonType.GOLD => eMissionType.DUNGEON_CLEAR_GOLD,
        eDungeonType.GEM => eMissionType.DUNGEON_CLEAR_GEM,
        eDungeonType.SKILL => eMissionType.DUNGEON_CLEAR_SKILL,
        eDungeonType.ATTRIBUTE => eMissionType.DUNGEON_CLEAR_ATTRIBUTE,
        _ => null,
    };
}

/// <summary>The best score in one dungeon stage, stored as text because it can exceed 64 bits.</summary>
public sealed partial class DungeonHighScoreData
{
    /// <summary>NONE if the stored name is unknown.</summary>
    public eDungeonType GetDungeonType() => Enum.TryParse(DungeonType, out eDungeonType type) ? type : eDungeonType.NONE;

    /// <summary>
    /// Missing or unreadable text counts as 0.
    /// </summary>
    public BigInteger GetHighScore() => BigInteger.TryParse(HighScore, out var score) ? score : 0;
}
