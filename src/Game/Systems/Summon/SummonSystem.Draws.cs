/*
 * Draws equipment, pets, rings and monster cards, and supplies steps that costume summons reuse.
 * Summon and SummonMonsterCard look up the price with CostOf and have Roll request the item ids;
 * nothing is counted or granted until it returns them. RecordSummon then reports the spending and
 * raises the summon count, Grant adds each item to the SummonOutcome, and Present shows what was
 * collected. The save is started before the result appears, but not awaited.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Systems.Summon;

/// <content>Equipment, pets, rings and cards, and the steps that all draws share.</content>
public static partial class SummonSystem
{
    const string At = "summon", DreamAt = "dream_summon", EarnedAt = "Summon";

    /// <summary>Summons equipment, pets or rings and shows the result. False if it was refused or failed.</summary>
    public static async GameTask<bool> Summon(SummonData summonData, int drawCount, bool isAd)
    {
        // The level is taken before RecordSummon raises the count, so that comparing it afterwards
        // reveals a level-up.
        var (type, levelBefore) = (summonData.SummonType, summonData.Level);
        var cost = CostOf(type, drawCount, isAd);
        if (isAd ? GetAdTimer(cost) is not null : !CanPay(cost)) return false;
        // Paying comes after the roll, so a failed request starts no ad cooldown and uses no item.
        // If paying fails, nothing is counted or granted.
        if (await Roll(cost) is not { } drawn || !PayLocally(cost)) return false;

        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        var outcome = new SummonOutcome(type, At);
        // Comes before the grants, so the coins of a dream summon are added to the rewards ahead
        // of the drawn items.
        RecordSummon(summonData, cost, outcome);
        foreach (int id in drawn) Grant(id, type, outcome);
        _ = PDManager.SaveImmediately(eUserData.Summon);

        // Only a paid draw of the largest size can repeat automatically: if the type had rows for
        // 10 and 30 draws, that would be 30.
        bool isLargest = drawCount == SpecCall.GetSummonCost(type).Max(static row => row.draw_count);
        Present(summonData, outcome, isLevelUp: levelBefore < summonData.Level, canAutoRetry: !isAd && isLargest);
        ContentUnlockSystem.CheckCondition(true);
        TutorialManager.CheckTutorial();
        // The items are already granted, so an analytics error must not fail the summon.
        Guard.Run("Reporting a summon", () => ReportEarned(type, drawn, isAd));
        return true;
    }

    /// <param name="isAutoRetry">Shows the reward popup with automatic repeat instead of the card animation.</param>
    public static async GameTask<bool> SummonMonsterCard(SummonData summonData, int drawCount, bool isAutoRetry)
    {
        var cost = CostOf(summonData.SummonType, drawCount, isAd: false);
        if (await Roll(cost) is not { } drawn) return false;

        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        var outcome = new SummonOutcome(cost.type, At);
        RecordSummon(summonData, cost, outcome);
        foreach (int id in drawn) Grant(id, cost.type, outcome);
        _ = PDManager.SaveImmediately(eUserData.Summon);

        // Without a SummonMonsterCardFSM instance the draw falls back to the reward popup, even if
        // no automatic repeat was asked for.
        if (!isAutoRetry && SummonMonsterCardFSM.Instance is { } drawing)
        {
            drawing.SetIdList(outcome.Rewards);
            if (drawCount is 1 or 5) drawing.SetState(drawCount == 1 ? SummonMonsterCardFSM.eState.Draw1 : SummonMonsterCardFSM.eState.Draw5);
        }
        else Present(summonData, outcome, isLevelUp: false, canAutoRetry: true);
        TutorialManager.CheckTutorial();
        return true;
    }

    /// <summary>
    /// Ad rows are looked up with 1 and paid ones with 0. A missing row throws, so callers may pass
    /// only draw counts that the table has.
    /// </summary>
    static SpecSummonCost CostOf(eSummonType type, int drawCount, bool isAd) => SpecCall.GetSummonCost(type, drawCount, isAd ? 1 : 0)
        ?? throw new ArgumentException($"{nameof(SpecSummonCost)} has no {(isAd ? "free" : "paid")} row for {drawCount} draws of {type}.");

    /// <summary>The drawn item ids, or null if the request failed.</summary>
    static async GameTask<List<int>?> Roll(SpecSummonCost cost)
    {
        var (isDrawn, ids) = await (cost.type == eSummonType.DREAM_EQUIPMENT
            ? NetworkManager.RequestSummonDream(cost.id)
            : NetworkManager.RequestSummon(cost.id));
        return isDrawn ? ids : null;
    }

    /// <summary>Applies the local cost: the ad cooldown, or a price that is not a hard currency.</summary>
    static bool PayLocally(SpecSummonCost cost)
    {
        if (cost.ad_able != 0)
            return PDManager.Data.Periodic.AddData(new PeriodicData(cost.id, ePeriodicKey.SUMMON_AD, cost.ad_timer, isAutoRemove: true));

        // A hard currency counts as paid at once: the check short-circuits, so UseItem is not
        // called and nothing is deducted here.
        bool isPaid = Utils.CheckHardCurrency(cost.consume_item_id)
            || ItemSystem.UseItem(cost.consume_item_id, cost.consume_item_count, At, DreamAt);
        if (isPaid) RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.DREAM_SUMMON | eRedDotFlag.PASS_SUMMON);
        return isPaid;
    }

    static void RecordSummon(SummonData summonData, SpecSummonCost cost, SummonOutcome outcome)
    {
        switch (cost.type)
        {
            // Must stand above the next case, which also matches these types and would report an
            // ad draw as gems spent.
            case eSummonType.EQUIPMENT or eSummonType.PET when cost.ad_able != 0:
                UseAd(cost.type);
                break;
            case eSummonType.EQUIPMENT or eSummonType.PET or eSummonType.RING:
                ReportSpent(eCurrencyType.GEM, cost);
                break;
            case eSummonType.MONSTER_CARD:
                ReportSpent(eCurrencyType.CARD_STONE, cost);
                break;
            case eSummonType.DREAM_EQUIPMENT:
                // The cast comes before the multiplication, so the product is computed as long: 3
                // coins a draw and 10 draws would give 30.
                long coins = (long)SpecCall.Option(eOption.DREAM_SUMMON_ADD_TREE_COIN) * cost.draw_count;
                ItemSystem.AddItem((int)eCurrencyType.DREAM_TREE_COIN, coins, DreamAt, DreamAt, outcome.Rewards);
                break;
            default:
                // Other types, such as costumes, leave before the count below; SummonCostume adds
                // its own.
                return;
        }
        summonData.AddSummonCount(cost.draw_count);
    }

    static void UseAd(eSummonType type)
    {
        var profile = PDManager.Data.Profile;
        if (type == eSummonType.EQUIPMENT) profile.AdCountSummonEquipment--;
        else profile.AdCountSummonPet--;
        PDManager.RequestSave(eUserData.Profile);
    }

    static void Grant(int id, eSummonType type, SummonOutcome outcome)
    {
        outcome.Grant(id);
        MissionConditionSystem.ReportMission(eMissionType.SUMMON_ANY, 1);
        // Rings, cards and dream equipment count only towards SUMMON_ANY.
        if (type == eSummonType.EQUIPMENT) MissionConditionSystem.ReportMission(eMissionType.SUMMON_EQUIP, 1);
        else if (type == eSummonType.PET) MissionConditionSystem.ReportMission(eMissionType.SUMMON_PET, 1);
    }

    static void Present(SummonData summonData, SummonOutcome outcome, bool isLevelUp, bool canAutoRetry)
    {
        // The items are already granted, so without a popup only the display is skipped.
        if (PopupManager.Show<PopupReward>() is not { } popup) return;

        popup.SetSummonCellData(outcome.Rewards, outcome.FirstTimeIds);
        popup.SetSummonState(summonData, isLevelUp, canAutoRetry);
    }

    static void ReportSpent(eCurrencyType currency, SpecSummonCost cost) =>
        LogManager.HARD_CURRENCY_SPENT(currency, cost.consume_item_count, At, cost.type.ToEnumString());

    static void ReportEarned(eSummonType type, List<int> drawn, bool isAd)
    {
        string ending = isAd ? "_AD" : "";
        if (type == eSummonType.PET) LogManager.PET_EARNED(Tally(drawn), EarnedAt, "Summon_Pet" + ending);
        if (type != eSummonType.EQUIPMENT) return;

        // A lookup gives an empty sequence for a missing key, so a draw without armor still
        // reports an empty armor tally.
        var byKind = drawn.ToLookup(static id => SpecCall.GetItemById(id)?.main_type);
        LogManager.WEAPON_EARNED(Tally(byKind[eItemMainType.WEAPON]), EarnedAt, "Summon_Equipment" + ending);
        LogManager.ARMOR_EARNED(Tally(byKind[eItemMainType.ARMOR]), EarnedAt, "Summon_Equipment" + ending);
    }

    /// <summary>
    /// Maps each id to how often it was drawn: 7, 9, 7 gives 2 for 7 and 1 for 9.
    /// </summary>
    static Dictionary<int, int> Tally(IEnumerable<int> ids) => ids.CountBy(static id => id).ToDictionary();
}
