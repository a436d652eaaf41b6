/*
 * Supplies the normal stages' limits and pays out a first clear. StageLoopData.ClearStage reaches
 * RewardStage through TryReward, which logs a failure and saves after a success. Hard currencies
 * are only recorded here, while other items are added locally after AmountOf has applied the
 * bonuses.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The main stage's battle data. The server confirms first clears and grants their hard currencies.</summary>
public sealed class BattleStageData : StageLoopData
{
    const string At = "stage", Detail = "stage_clear";

    protected override eStageType StageType => eStageType.NORMAL;
    protected override eGameTheme Theme => eGameTheme.NORMAL;
    protected override float BossSeconds => base.BossSeconds + FoxGradeSystem.GetValue(eFoxGradeEffect.BOSS_LIMIT_TIME);

    protected override async GameTask RewardStage(SpecStage stage)
    {
        // Awaited before any grant: if the request throws, nothing below is given and TryReward
        // handles the error.
        await NetworkManager.RequestClearStage(stage.id);
        foreach (var reward in SpecCall.GetStageReward(stage.reward_group_id))
        {
            // A reward row whose item is not in the spec is skipped, and the remaining rows are
            // still granted.
            if (SpecCall.GetItemById(reward.item_id) is not { } item) continue;
            if (Utils.CheckHardCurrency(item.id)) NoteHardCurrency(item.id, reward.item_count);
            else ItemSystem.AddItem(item.id, AmountOf(item.id, reward.item_count), At, Detail);
            // The drop shows the row's plain count, without the bonuses of AmountOf.
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, reward.item_count, InGameManager.Hero!.Position);
        }
    }

    protected override void OnAdvanced() => RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_STAGE);

    static void NoteHardCurrency(int id, long count)
    {
        LogManager.HARD_CURRENCY_EARNED((eCurrencyType)id, count, At, Detail);
        // Other hard currencies are logged, but only gems enter the profile totals and the power
        // save counter.
        if ((eCurrencyType)id != eCurrencyType.GEM) return;
        PDManager.Data.Profile.TotalStageEarnedGem += count;
        PDManager.Data.Profile.TotalStageEarnedGemForSession += count;
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GEM, count);
    }

    /// <summary>
    /// Returns the amount to add and also reports it to the power save counter, so call it once per
    /// grant.
    /// </summary>
    static long AmountOf(int id, long count)
    {
        if ((eCurrencyType)id == eCurrencyType.GOLD)
        {
            // The bonus is cut to a whole number before the pack doubles it: 15 gold at a rate of
            // .1 gives 16.5, then 16, then 32.
            count = WithGoldBonus(count) * PackFactor;
            PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GOLD, count);
        }
        else if (StageDrops.DoubledCounter((eCurrencyType)id) is { } counter)
        {
            count *= PackFactor;
            PowerSaveSystem.OnCounterChanged(counter, count);
        }
        return count;
    }
}
