/*
 * Adds the summon look to the reward popup. SetSummonCellData starts the common reveal, marks new
 * items and picks the one that gets the spotlight; SetSummonState then adds progress, balance and
 * the repeat buttons. It has to come second, because it checks whether a reveal is running.
 */
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Rewards;

// The look of a summon, and its finest item's entrance.
public sealed partial class PopupReward
{
    const float LevelUpDelay = .8f;

    SceneObject goSummonTopInfoRoot = null!, goSummonCrest = null!, goSummonTitle = null!;
    SummonSection summons = null!;
    SummonSpotlight spotlight = null!;
    (CellItemView? Cell, bool IsNew) finest;

    /// <param name="firstTimeIds">The items that the player did not own before.</param>
    public void SetSummonCellData(IReadOnlyList<RewardData> listReward, IReadOnlyCollection<int>? firstTimeIds = null)
    {
        // Must come first: it fills the shelf and clears the previous finest cell. The reveal
        // pauses before it looks at that field, which leaves time to choose below.
        SetCells(summons.Object, listReward);
        ShowSummonLook(true);
        // Each id is removed at its first match, so of two copies of a new item only the first is
        // marked.
        HashSet<int> unmarked = [.. firstTimeIds ?? []];
        foreach (var cell in shelf.Cells)
        {
            var item = cell.BindedData!.SpecItem;
            bool isNew = unmarked.Remove(item.id);
            if (isNew) cell.MarkNew(shelf.Zoom);
            // The strict comparison keeps the earlier of two equals. Items not worth a spotlight
            // do not raise the bar.
            bool isFinest = item.TotalRarity > (finest.Cell?.BindedData!.SpecItem.TotalRarity ?? 0);
            if (isFinest && SummonSpotlight.IsWorth(item, isNew)) finest = (cell, isNew);
        }
    }

    public void SetSummonState(SummonData summonData, bool isLevelUp, bool canAutoRetry = false)
    {
        // Goes before the test of IsRepeating, which it switches off when automatic repeating is
        // not allowed.
        summons.Show(summonData, canAutoRetry);
        // Repeated results are shown without delays.
        isSkip |= summons.IsRepeating;
        // Shown only during a reveal; a click on it or the reveal's end removes it.
        goBlockPanel.SetActive(isShowing);
        ShowCurrency(CurrencyOf(summonData.SummonType));
        goSummonTopInfoRoot.SetActive(isLevelUp);
        goSummonTitle.SetActive(!isLevelUp);
        SummonSection.Unfold(goSummonTopInfoRoot, width: 1, LevelUpDelay);
    }

    public void OnClickAuto() => summons.BeginRepeating();

    public void OnClickAutoCancel() => summons.CancelRepeating();

    void ShowSummonLook(bool isSummon)
    {
        goSummonCrest.SetActive(isSummon);
        goSummonTitle.SetActive(isSummon);
        goChest.SetActive(!isSummon);
        goTitle.SetActive(!isSummon);
        goLift.SetActive(!isSummon);
    }

    static eCurrencyType CurrencyOf(eSummonType type) => type switch
    {
        eSummonType.RING => eCurrencyType.RAID_COIN,
        eSummonType.DREAM_EQUIPMENT => eCurrencyType.DREAM_SUMMON_COIN,
        eSummonType.MONSTER_CARD => eCurrencyType.CARD_STONE,
        _ => eCurrencyType.GEM,
    };
}
