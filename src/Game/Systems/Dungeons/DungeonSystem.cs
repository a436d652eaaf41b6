using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Dungeons;

/// <summary>Enters dungeons and checks their entry conditions.</summary>
public static partial class DungeonSystem
{
    const int NecklaceSubType = 3;

    static int? savedGuardianGaugeInStage;
    static IReadOnlyList<SpecDungeonCondition> listDungeonData = [];

    static DungeonSystem() => StaticState.ResetBy(static () => (savedGuardianGaugeInStage, listDungeonData) = (null, []));

    public static void Init() => listDungeonData = SpecCall.GetDungeonConditionAll();

    /// <summary>Spends no ticket: the battle does that when it is won. Open popups are left to the caller.</summary>
    /// <param name="level">The stage's order; in the attribute dungeon the element.</param>
    public static void EnterDungeon(eDungeonType dungeonType, int level)
    {
        if (dungeonType == eDungeonType.DREAM || !Enum.TryParse(dungeonType.ToEnumString(), out eBattleMode mode))
            throw new ArgumentOutOfRangeException(nameof(dungeonType), dungeonType, "This kind is not entered as a dungeon.");

        // The guild raid can also be entered from the dream, whose own record is dropped on the way.
        var dungeon = PDManager.NormalThemeData.Dungeon.GetDungeon(dungeonType);
        dungeon.SetLastEnteredStage(level);
        dungeon.AddEnterCount();

        StagePenaltySystem.InitData();
        if (dungeonType == eDungeonType.TRIAL_TOWER)
            StagePenaltySystem.InitData(dungeonType, SpecCall.GetStage(eStageType.DUNGEON_TRIAL_TOWER, level)!.id);
        if (EnterMissionOf(dungeonType) is { } mission) MissionConditionSystem.ReportMission(mission, 1);

        InGameManager.ChangeBattleMode(mode);
        LobbyUI.BottomTab?.ResetTab();
        LogManager.DUNGEON_START(mode.ToEnumString(), level, TicketName(SpecCall.GetDungeonCondition(dungeonType)), 1, "No", dungeon.EnterCount);
    }

    /// <param name="val">Null for none.</param>
    public static void SaveGuardianGaugeInStage(int? val) => savedGuardianGaugeInStage = val;

    /// <summary>The main stage's gauge, while the hero is in a battle that starts with points of its own; else null.</summary>
    public static int? LoadGuardianGaugeInStage() => savedGuardianGaugeInStage;

    /// <summary>A stage without a condition row is open.</summary>
    public static bool CheckDungeonCondition(int stageId) =>
        SpecCall.GetStageEnterCondition(stageId) is not { } row || ConditionsOf(row).All(static slot =>
            slot.IsEmpty || GetDungeonConditionCount(slot.Type, slot.Value) >= GetDungeonConditionMaxCount(slot.Type, slot.Value));

    /// <summary>All three slots of the row, also the empty ones.</summary>
    public static EnterCondition[] ConditionsOf(SpecStageEnterCondition row) =>
    [
        new(row.condition_type_1, row.condition_value_1),
        new(row.condition_type_2, row.condition_value_2),
        new(row.condition_type_3, row.condition_value_3),
    ];

    public static int GetDungeonConditionCount(eStageEnterConditionType type, int value) => type switch
    {
        eStageEnterConditionType.STAGE_CLEAR => PDManager.Data.Stage.BestStage > value ? 1 : 0,
        eStageEnterConditionType.ORB_TIER_MAX_LEVEL => PDManager.Data.FoxOrb.IsCurTierMaxLevel() ? 1 : 0,
        _ => value,
    };

    public static int GetDungeonConditionMaxCount(eStageEnterConditionType type, int value) =>
        type is eStageEnterConditionType.STAGE_CLEAR or eStageEnterConditionType.ORB_TIER_MAX_LEVEL ? 1 : value;

    public static string GetDungeonConditionDesc(eStageEnterConditionType type, int value)
    {
        string key = $"StageEnterCondition_{type}";
        return key.Localize(type == eStageEnterConditionType.STAGE_CLEAR ? Utils.GetStageText(SpecCall.GetStage(eStageType.NORMAL, value)) : value);
    }

    /// <summary>Asks the server to roll the necklaces of <paramref name="count"/> clears. The caller grants them.</summary>
    /// <returns>One reward for each distinct necklace; empty if the server refused.</returns>
    public static async GameTask<List<RewardData>> GetNecklaceRewardData(int level, int count)
    {
        List<SpecItem> necklaces = [.. SpecCall.GetAllItemByType(eItemMainType.ARMOR).Where(static item => item.sub_type == NecklaceSubType)];
        List<RewardData> rewards = [];
        foreach (var roll in await NetworkManager.RequestClearDungeonNecklace(level, count))
        {
            var item = necklaces.Find(necklace => necklace.rarity == roll.Rarity && necklace.sub_rarity == roll.SubRarity);
            if (item is null) Log.Error($"The server rolled a necklace of rarity {roll.Rarity}-{roll.SubRarity}, which does not exist.");
            else if (rewards.Find(reward => reward.Spec.id == item.id) is { } same) same.AddAmount(roll.Count);
            else rewards.Add(new RewardData(item, roll.Count));
        }
        return rewards;
    }

    /// <summary>The stones and guardian fragments that an attribute dungeon pays for the damage dealt.</summary>
    public static List<RewardData> AttributeRewards(eAttributeType element, double damage, int count = 1)
    {
        var tier = SpecCall.GetDungeonAttribute(damage);
        return
        [
            new((int)ItemSystem.GetAttributeStoneTypeByAttributeType(element), tier.reward_count * count),
            new((int)ItemSystem.GetAttributeFragmentTypeByAttributeType(element), tier.fragment_count * count),
        ];
    }

    internal static eMissionType? EnterMissionOf(eDungeonType type) => type switch
    {
        eDungeonType.GOLD => eMissionType.DUNGEON_ENTER_GOLD,
        eDungeonType.GEM => eMissionType.DUNGEON_ENTER_GEM,
        eDungeonType.ORB => eMissionType.DUNGEON_ENTER_ORB,
        eDungeonType.SKILL => eMissionType.DUNGEON_ENTER_SKILL,
        eDungeonType.ATTRIBUTE => eMissionType.DUNGEON_ENTER_ATTRIBUTE,
        _ => null,
    };
}
