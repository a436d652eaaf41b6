/*
 * Lets the player pick spare cards and trades them for card stones. Show runs ResetAndInit, which
 * empties the selection before the list is drawn again. Taps and the automatic pick change the
 * selection through AddToSelectList and RemoveToSelectList, then ShowPick refreshes the amount,
 * the count, the cells and the buttons. Decompose sends the selection to MonsterCardSystem and,
 * after a success, resets the popup if it is still running.
 */
using Thornvale.Game.Systems.MonsterCards;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>Turns the picked cards into card stones.</summary>
[Popup(ePopupType.MONSTER_CARD_DECOMPOSITION)]
public sealed class PopupMonsterCardDecomposition : PopupBase
{
    const int HighestAutoRarity = 4;

    readonly List<ItemDataMonsterCard> _listSelected = [];

    CellList scroller = null!;
    MonsterCardColumnView lineTemplate = null!;
    MonsterCardDecompositionAmount amountView = null!;
    MonsterCardDecompositionCardCount cardCountView = null!;
    SceneObject goDecompositionBtn_On = null!, goDecompositionBtn_Off = null!, goEmpty = null!;
    List<MonsterCardColumnData> _data = [];
    /// <summary>
    /// The sum of GetCost over _listSelected, before the stone bonus. The two must change together.
    /// </summary>
    long _totalResulst;

    public override void Show()
    {
        base.Show();
        ResetAndInit();
    }

    public void ResetAndInit()
    {
        _listSelected.Clear();
        _totalResulst = 0;
        amountView.SetAmount(0, 0, animation: false);
        cardCountView.SetCount(_listSelected);
        Init();
    }

    public void Init()
    {
        InitData();
        UpdateView();
    }

    public void InitData()
    {
        _data = MonsterCardColumnData.LinesOf(MonsterCardSystem.GetSpareCards());
        // Counts on LinesOf giving at least one line even when there are no spare cards.
        goEmpty.SetActive(_data[0].ListData.Count == 0);
        scroller.Show(_data, lineTemplate, static (line, cards) => line.InitCell(cards, MonsterCardColumnView.eCellType.Decomposition));
        scroller.ScrollToStart();
    }

    public void UpdateView()
    {
        scroller.Refresh();
        UpdateButton();
    }

    public void UpdateButton()
    {
        goDecompositionBtn_On.SetActive(_listSelected.Count > 0);
        goDecompositionBtn_Off.SetActive(_listSelected.Count == 0);
    }

    public bool IsSelected(ItemDataMonsterCard card) => _listSelected.Contains(card);

    public void SelectCard(ItemDataMonsterCard card)
    {
        // Read before the toggle, which reverses the answer. A card costing 30 gives a change of
        // 30 when picked and -30 when taken back.
        bool wasPicked = IsSelected(card);
        if (wasPicked) RemoveToSelectList(card);
        else AddToSelectList(card);
        ShowPick(wasPicked ? -card.GetCost() : card.GetCost());
    }

    public void AddToSelectList(ItemDataMonsterCard card)
    {
        // A second entry would count the card's cost twice.
        if (IsSelected(card)) return;

        _listSelected.Add(card);
        _totalResulst += card.GetCost();
    }

    public void RemoveToSelectList(ItemDataMonsterCard card)
    {
        if (_listSelected.Remove(card)) _totalResulst -= card.GetCost();
    }

    public void OnClickAutoAdd()
    {
        long added = 0;
        // The automatic pick passes over reserved cards and rarities above 4; SelectCard has no
        // such filter.
        foreach (var card in _data.SelectMany(static line => line.ListData).Where(static card => card.SpecItem.rarity <= HighestAutoRarity && !card.IsReserved))
        {
            AddToSelectList(card);
            added += card.GetCost();
        }
        if (added == 0) PopupManager.ShowToast("PopupMonsterCard_Decomp_Alert_NoItem".Localize());
        ShowPick(added);
    }

    public void OnClickDecomposition() => _ = Decompose();

    public void OnClickDecompositionOff() => PopupManager.ShowToast("PopupMonsterCard_Decomp_Alert_NoPick".Localize());

    void ShowPick(long change)
    {
        amountView.SetAmount(MonsterCardSystem.AddStoneBonus(_totalResulst), MonsterCardSystem.AddStoneBonus(change), animation: true);
        cardCountView.SetCount(_listSelected);
        UpdateView();
    }

    async GameTask Decompose()
    {
        // Sends a copy, so a tap during the wait does not change the list being traded. Null means
        // refusal, and the player's picks are then kept.
        if (await MonsterCardSystem.Decompose([.. _listSelected]) is not { } stones)
        {
            PopupManager.ShowToast("PopupMonsterCard_Decomp_Alert_Refused".Localize());
            return;
        }

        PopupManager.Show<PopupReward>()?.SetNormalCellData([stones], eCurrencyType.GEM);
        PopupMonsterCardInventory.Active?.Init();
        // The popup may have been closed during the wait; the inventory above is refreshed either
        // way.
        if (IsRunning) ResetAndInit();
    }
}
