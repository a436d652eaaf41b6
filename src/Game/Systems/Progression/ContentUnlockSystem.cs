/*
 * Records content keys in the player's normal-theme data once their condition holds, and answers
 * from that record whether a content is open. CheckCondition walks the rows that aren't recorded
 * yet; CheckAndUnlock tests a row through IsEarned, records it and tells the tutorial, the product
 * unlocks, the badges and the OnUnlocked listeners. Then the registered buttons refresh. Progress
 * by itself opens nothing here until a caller runs a check.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Progression;

/// <summary>Decides which contents are unlocked. Unlocks are permanent, and in the dream theme every content counts as unlocked.</summary>
public static class ContentUnlockSystem
{
    /// <summary>The locked buttons.</summary>
    static readonly Callbacks buttons = new();

    static ContentUnlockSystem() => StaticState.ResetBy(static () =>
    {
        buttons.Clear();
        OnUnlocked.Clear();
    });

    /// <summary>Raised when a condition unlocks a content.</summary>
    public static Callbacks<eContentUnlockKey> OnUnlocked { get; } = new();

    static PlayerData Player => PDManager.NormalThemeData;

    public static void Init() => CheckCondition(false);

    /// <summary>
    /// A key without a row has no condition and counts as unlocked. The record is read, not the
    /// condition, so a content stays open if its condition stops holding.
    /// </summary>
    public static bool CheckUnlocked(eContentUnlockKey key) =>
        PDManager.Theme != eGameTheme.NORMAL || SpecCall.GetContentUnlock(key) is null || IsRecorded(key);

    /// <summary>Unlocks every content whose condition holds. Call after any progress that a condition can depend on.</summary>
    public static void CheckCondition(bool isShowToast)
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;

        var rows = SpecCall.GetContentUnlockAll();
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            if (!CanCheck(row.key) || IsRecorded(row.key)) continue;

            // A row without a condition is just recorded: no toast, tutorial check or OnUnlocked.
            if (row.type == eContentUnlockType.NONE) Player.ContentUnlock.AddUnlocked(row.key.ToEnumString());
            else if (CheckAndUnlock(row) && isShowToast) PopupManager.ShowUnlock(row.key);
        }
        // Raised after the loop, even when nothing was unlocked, so that the buttons see the
        // finished record.
        buttons.Raise();
    }

    /// <summary>Adds a button that <see cref="CheckCondition"/> refreshes. Registering it again does nothing.</summary>
    public static void RegisterButton(ContentUnlockButton button) => buttons.Add(button.CheckCondition);

    /// <summary>
    /// Matches the registered entry because two delegates for the same method of the same button
    /// compare equal.
    /// </summary>
    public static void UnregisterButton(ContentUnlockButton button) => buttons.Remove(button.CheckCondition);

    /// <summary>
    /// CheckCondition skips the seasonal content while the summer event is closed. CheckUnlocked
    /// doesn't ask this, so a recorded unlock outlasts the event.
    /// </summary>
    public static bool CanCheck(eContentUnlockKey key) => key != eContentUnlockKey.EVENT_SEASONAL || SummerEventSystem.IsOpened;

    /// <summary>Opens the row's content if its condition holds.</summary>
    public static bool CheckAndUnlock(SpecContentUnlock row)
    {
        if (!IsEarned(row)) return false;

        // Recorded first, so that the calls below already find the content unlocked. Rows recorded
        // earlier aren't filtered out here; CheckCondition does that.
        Player.ContentUnlock.AddUnlocked(row.key.ToEnumString());
        TutorialManager.CheckTutorial();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_1, false);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_2, false);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        OnUnlocked.Raise(row.key);
        return true;
    }

    /// <summary>The localized unlock condition.</summary>
    public static string GetConditionDesc(SpecContentUnlock row)
    {
        bool namesStage = row.type is eContentUnlockType.STAGE_REACH or eContentUnlockType.STAGE_CLEAR;
        return $"ContentUnlock_Condition_{row.type.ToEnumString()}"
            .Localize(namesStage ? Utils.GetStageText(SpecCall.GetStage(eStageType.NORMAL, row.value)) : row.value);
    }

    /// <summary>
    /// Keys are kept as text, so a key whose enum text changes no longer matches its old record.
    /// </summary>
    static bool IsRecorded(eContentUnlockKey key) => Player.ContentUnlock.UnlockedIds.Contains(key.ToEnumString());

    /// <summary>
    /// Start and reach include the value, clear needs one beyond it: with 10, STAGE_REACH holds
    /// from stage 10 and STAGE_CLEAR from 11. AUTO_ON, ATUO_EQUIP and TRAIN_CRI_MAX_LEVEL ignore
    /// the value. NONE falls to false, since CheckCondition handles it before.
    /// </summary>
    static bool IsEarned(SpecContentUnlock row) => row.type switch
    {
        eContentUnlockType.QUEST_START => Player.GuideMission.Id >= row.value,
        eContentUnlockType.QUEST_CLEAR => Player.GuideMission.Id > row.value,
        eContentUnlockType.STAGE_REACH => Player.Stage.BestStage >= row.value,
        eContentUnlockType.STAGE_CLEAR => Player.Stage.BestStage > row.value,
        eContentUnlockType.TRAIN_MAXHP => Training(eStat.max_hp)?.Level >= row.value,
        eContentUnlockType.AUTO_ON => InGameManager.IsAuto,
        eContentUnlockType.ATUO_EQUIP => AutoEquipSystem.WasUsed.Value,
        eContentUnlockType.GUARDIAN_SKILL_USE => PlayerSettings.GuardianCalls.Value >= row.value,
        eContentUnlockType.MEDITATION_MINIGAME_PLAY => Player.Meditation.AccExp >= row.value,
        eContentUnlockType.DUNGEON_ORB_CLEAR => Player.Dungeon.GetDungeon(eDungeonType.ORB).ClearCount >= row.value,
        eContentUnlockType.PLAYER_LEVEL => Player.Level.Level >= row.value,
        eContentUnlockType.TRAIN_CRI_MAX_LEVEL =>
            Training(eStat.critical_rate) is { IsMaxLevel: true } && Training(eStat.critical_damage_rate) is { IsMaxLevel: true },
        eContentUnlockType.SUMMON_COUNT => Player.Summon.GetSummonByJewelTotalCount() >= row.value,
        eContentUnlockType.TRAIN_CRI_LEVEL =>
            Training(eStat.critical_rate)?.Level >= row.value && Training(eStat.critical_damage_rate)?.Level >= row.value,
        _ => false,
    };

    /// <summary>
    /// A null result leaves the condition in IsEarned unmet, because comparing null with a number
    /// gives false.
    /// </summary>
    static TrainData? Training(eStat stat) => Player.Train.GetTrain(0, stat);
}
