using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Relics;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.SkyIsland;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Dream;

/// <summary>Follows the dream event: opens and closes its content, starts new seasons, and opens one more chapter each day.</summary>
public static class DreamSystem
{
    const string TreeSource = "dream_tree", SmeltSource = "dream_smelt_issue";

    /// <summary>The popups that show the dream's records or lead into it.</summary>
    static readonly ePopupType[] DreamPopups =
    [
        ePopupType.DUNGEON_DREAM, ePopupType.EQUIPMENT_INVENTORY, ePopupType.RELIC_DREAM, ePopupType.COSTUME_INVENTORY,
    ];

    static readonly List<DreamThemeElement> listDreamThemeElement = [];
    static bool isInitialized, isChecking, isCheckSmeltIssue;

    static DreamSystem() => StaticState.ResetBy(Reset);

    public static PlayerDataDream Data => PDManager.GetDreamData();
    public static bool IsOpened { get; private set; }

    /// <summary>A new season has begun, and the next entry replaces the dream's records.</summary>
    public static bool IsNeedReset => Data.Info.NeedReset;

    /// <summary>Whole days since the event started.</summary>
    public static int DayCount { get; private set; }

    /// <summary>The last chapter that is open today.</summary>
    public static int EnabledMaxChapter { get; private set; } = 1;

    static EventInfoData? OpenEvent => EventScheduleSystem.TryGetOpenedEvent(eGameEventType.DREAM);
    static IReadOnlyList<SpecStage> Stages => SpecCall.GetStageByType(GetStageType());

    public static eDreamTheme GetTheme() => Data.Info.SpecDreamInfo?.theme_type switch
    {
        3 => eDreamTheme.LIGHTENING,
        2 => eDreamTheme.ICE,
        _ => eDreamTheme.FIRE,
    };

    public static eStageType GetStageType() => GetTheme() switch
    {
        eDreamTheme.LIGHTENING => eStageType.DUNGEON_DREAM_3,
        eDreamTheme.ICE => eStageType.DUNGEON_DREAM_2,
        _ => eStageType.DUNGEON_DREAM_1,
    };

    public static void Init()
    {
        if (isInitialized) return;
        isInitialized = true;
        EventScheduleSystem.OnEventStart.Add(StartEvent);
        EventScheduleSystem.OnEventEnd.Add(EndEvent);
        _ = CheckEvent();
    }

    public static void StartEvent(eGameEventType type)
    {
        if (type == eGameEventType.DREAM) _ = CheckEvent();
    }

    public static void EndEvent(eGameEventType type) => StartEvent(type);

    /// <summary>Matches the content to the schedule. Checks never overlap: a second one waits for the first.</summary>
    public static async GameTask CheckEvent()
    {
        while (isChecking) await Wait.EndOfFrame();
        isChecking = true;
        try
        {
            if (!isCheckSmeltIssue)
            {
                isCheckSmeltIssue = true;
                LogManager.RunCrashLogged(SolveSmeltIssue);
            }
            await (OpenEvent is { } open && SpecCall.GetDreamInfo(open.EventId) is { } season ? Open(season) : Close());
        }
        finally
        {
            isChecking = false;
        }
        _ = PDManager.SaveImmediately(eUserData.Event, eUserData.Dream, eUserData.Currency);
    }

    public static void InitEvent()
    {
        UpdateDayCount();
        Data.Info.Pass.Init();
        UpdatePass();
        InGameManager.OnBattleModeChanged.Add(UpdatePass);
    }

    public static void UpdateDayCount()
    {
        DayCount = OpenEvent?.Spec is { } schedule ? (int)(TimeManager.Now.ToDays() - schedule.startDateTimeToUTCDateTime.ToDays()) : 0;
        EnabledMaxChapter = Math.Clamp(DayCount + 1, 1, Stages.Select(static stage => stage.chapter_order).Append(1).Max());
    }

    /// <summary>The pass level is the number of chapters that are cleared to their last stage.</summary>
    public static void UpdatePass()
    {
        if (!IsOpened || SpecCall.GetStage(GetStageType(), Data.Stage.HighestClearStage) is not { } cleared) return;
        bool endsChapter = !Stages.Any(stage => stage.chapter_order == cleared.chapter_order && stage.stage_order > cleared.stage_order);
        Data.Info.Pass.SetLevel(cleared.chapter_order - (endsChapter ? 0 : 1));
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DREAM_PASS);
    }

    /// <summary>Resets what is visible from outside the dream. The other records are replaced at the next entry.</summary>
    public static void ResetSoftly()
    {
        Data.Stage.BestStage = Data.Stage.CurStage = Data.Stage.HighestClearStage = 1;
        Data.Info.ResetPass();
        var normal = PDManager.NormalThemeData;
        normal.Profile.LastDreamConnectTimeSecond = 0;
        normal.Currency.Reset(eCurrencyType.DREAM_GOLD);
        normal.Currency.Reset(eCurrencyType.DREAM_TREE_COIN);
        normal.Currency.Reset(eCurrencyType.DREAM_SUMMON_COIN);
    }

    public static bool BuyTreeNode(SpecDreamTree node)
    {
        if (!ItemSystem.UseItem((int)eCurrencyType.DREAM_TREE_COIN, node.point_cost, TreeSource, TreeSource)) return false;

        GiveTreeReward(node);
        Data.Info.GetTreeData(node.type)!.SetRewardedLevel(node.level);
        _ = PDManager.SaveImmediately(eUserData.Dream, eUserData.Currency);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DREAM_TREE);
        return true;
    }

    /// <summary>The caller has paid for the node.</summary>
    public static void GiveTreeReward(SpecDreamTree spec)
    {
        List<RewardData> rewards = [];
        ItemSystem.AddItem(spec.reward_id, spec.reward_amount, TreeSource, TreeSource, rewards);
        if (PopupManager.Show<PopupReward>() is not { } popup) return;
        popup.SetNormalCellData(rewards);
        popup.ShowCostumesLater(rewards);
    }

    public static void RegisterDreamThemeElement(DreamThemeElement element)
    {
        if (!listDreamThemeElement.Contains(element)) listDreamThemeElement.Add(element);
    }

    public static void UnRegisterDreamThemeElement(DreamThemeElement element) => listDreamThemeElement.Remove(element);

    public static void CloseAllUI()
    {
        if (PDManager.Theme == eGameTheme.DREAM)
        {
            LobbyUI.BottomTab?.ResetTab();
            // Left open, it would go on showing the dream's relics in the normal game.
            CheckAndClosePopup(PopupManager.GetPopup<PopupRelic>());
            CheckAndClosePopup(PopupManager.GetPopup<PopupSkyIsland>());
        }
        foreach (var type in DreamPopups)
            if (PopupManager.IsOpened(type)) CheckAndClosePopup(PopupManager.CheckAndGetPopUp(type));
    }

    public static void CheckAndClosePopup(PopupBase? popup) => popup?.CloseAtOnce();

    /// <summary>Refunds smelt stones that were spent on dream weapons, which are lost with their season.</summary>
    public static void SolveSmeltIssue()
    {
        // Outside the dream its record is not indexed, so a weapon that the tables no longer know has to be left out here.
        var smelted = Data.Weapon.Items.Where(static weapon => weapon.SmeltLevel >= 1 && SpecCall.GetItemById(weapon.Id) is not null)
            .Select(static weapon => (Weapon: weapon, Stones: StonesIn(weapon))).Where(static smelt => smelt.Stones > 0).ToList();
        if (smelted.Count == 0) return;
        foreach (var (weapon, _) in smelted) weapon.SmeltLevel = 0;
        ItemSystem.AddItem((int)eCurrencyType.SMELT_STONE, smelted.Sum(static smelt => smelt.Stones), SmeltSource, SmeltSource);

        static long StonesIn(ItemDataWeapon weapon) => SpecCall.GetItemSmeltLevelAll(weapon.SpecItem.rarity)
            .Where(step => step.level < weapon.SmeltLevel).Sum(static step => (long)step.material_count);
    }

    static async GameTask Open(SpecDreamInfo season)
    {
        if (Data.Info.Season != season.season_number)
        {
            await LeaveDream();
            Data.Info.SetSeasonAndReserveReset(season.season_number);
            ResetSoftly();
        }
        IsOpened = Stages.Count > 0;
        if (!IsOpened) return;
        InitEvent();
        foreach (var element in listDreamThemeElement.ToArray()) element.UpdateTheme();
    }

    static async GameTask Close()
    {
        CloseAllUI();
        await LeaveDream();
        IsOpened = false;
    }

    static async GameTask LeaveDream()
    {
        // The player may be in the fade that leads into the dream.
        while (InGameManager.isChaingingBattleMode) await Wait.EndOfFrame();
        if (PDManager.Theme == eGameTheme.NORMAL) return;
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        await Wait.Until(static () => PDManager.Theme == eGameTheme.NORMAL);
    }

    static void Reset()
    {
        IsOpened = isInitialized = isChecking = isCheckSmeltIssue = false;
        (DayCount, EnabledMaxChapter) = (0, 1);
        listDreamThemeElement.Clear();
    }
}
