/*
 * Lets the player choose spare cards as materials and spends them to raise one card. SetData must
 * run before the selection is used, since it sets the base card; it also empties the selection,
 * lists the candidates and starts both child views. Handlers that change _selected end in
 * UpdateView, which redraws the list, the strip, the preview and the buttons. OnClickLevelUp hands
 * the selection to MonsterCardSystem, then runs SetData again for the same card.
 */
using Thornvale.Game.Systems.MonsterCards;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>Levels up one card by feeding it other cards.</summary>
[Popup(ePopupType.MONSTER_CARD_UPGRDAE)]
public sealed class PopupMonsterCardUpgrade : PopupBase
{
    /// <summary>
    /// Chosen cards stay in _inventory with a check mark. Select keeps _selected in ascending
    /// rarity.
    /// </summary>
    readonly List<ItemDataMonsterCard> _inventory = [], _selected = [];

    CellList scroller = null!;
    CellMonsterCardWithBG cellTemplate = null!;
    MonsterCardSelectedMaterialView selectedMaterialView = null!;
    MonsterCardUpgradeInfoView infoView = null!;
    MonsterCardDecompositionAmount amountView = null!;
    MonsterCardDetailInfoView detailView = null!;
    SceneObject goButtonAutoSelectOn = null!, goButtonAutoSelectOff = null!, goButtonLevelUpOn = null!, goButtonLevelUpOff = null!;
    SceneObject goEmpty = null!;
    ItemDataMonsterCard _baseCard = null!;

    public IReadOnlyList<ItemDataMonsterCard> Selected => _selected;

    public long TotalExp => _selected.Sum(static card => card.GetMaterialExp());

    protected override void Enabled() => Subscribe(detailView.CardChanged, DropUnavailableCards);

    public override void Show()
    {
        detailView.Object.SetActive(false);
        base.Show();
    }

    public void SetData(ItemDataMonsterCard baseCard)
    {
        _baseCard = baseCard;
        InitData();
        // The child views read Selected and TotalExp, so they start after InitData has cleared the
        // old selection.
        selectedMaterialView.Init(this);
        infoView.Init(this, baseCard);
        UpdateView();
    }

    public void InitData()
    {
        _selected.Clear();
        ListCandidates();
        scroller.Show(_inventory, cellTemplate, (row, card) =>
        {
            row.InitCell(card, cell => OnClickInventory(cell.Data!), _inventory.IndexOf(card) % 2);
            row.Cell.SetSelectedCheck(_selected.Contains(card));
        });
        scroller.ScrollToStart();
    }

    public void UpdateView()
    {
        scroller.ReloadInPlace();
        selectedMaterialView.UpdateView();
        infoView.UpdateView(tween: true);
        goEmpty.SetActive(_inventory.Count == 0);
        goButtonAutoSelectOn.SetActive(!IsEnoughToLevelUp());
        goButtonAutoSelectOff.SetActive(IsEnoughToLevelUp());
        goButtonLevelUpOn.SetActive(_selected.Count > 0);
        goButtonLevelUpOff.SetActive(_selected.Count == 0);
    }

    /// <summary>
    /// True once the missing experience is covered: with 100 needed and 30 earned, materials worth
    /// 70 leave 0 and suffice, while 69 leave 1 and do not.
    /// </summary>
    public bool IsEnoughToLevelUp() => _baseCard.NeedExpForDisplay - _baseCard.CurExpForDisplay - TotalExp < 1;

    public void OnClickInventory(ItemDataMonsterCard card)
    {
        // A tap on a chosen card opens its details; the strip takes it back, through
        // OnClickSelected.
        if (_selected.Contains(card)) detailView.Show(card, isUp: false);
        else if (IsEnoughToLevelUp()) OnClickAutoSelectOff();
        else
        {
            Select(card);
            ShowUpgradeAmountText(card.GetMaterialExp());
            SoundManager.PlaySFX(SFX.sfx_monster_card_select);
            UpdateView();
        }
    }

    public void OnClickSelected(ItemDataMonsterCard card)
    {
        if (!_selected.Remove(card)) return;

        ShowUpgradeAmountText(-card.GetMaterialExp());
        UpdateView();
    }

    public void OnClickAutoSelect()
    {
        // TakeWhile asks again before each card, after the previous one was added: with 100
        // missing and cards worth 60 each, two are taken. Except reads _selected in full at the
        // start, so the loop may add to it.
        foreach (var card in _inventory.Except(_selected).Where(static card => !card.IsReserved).TakeWhile(_ => !IsEnoughToLevelUp())) Select(card);
        UpdateView();
    }

    public void OnClickLevelUp()
    {
        var raised = MonsterCardSystem.Upgrade(_baseCard, _selected);
        // Has to come before PlayPs, because infoView.Init switches the option effects off.
        SetData(_baseCard);
        PopupMonsterCardInventory.Active?.Init();
        if (raised.Count == 0) infoView.PlayOrigin();
        else infoView.PlayPs(raised);
        SoundManager.PlaySFX(SFX.sfx_levelup);
    }

    public void OnClickAutoSelectOff() => PopupManager.ShowToast(
        (_baseCard.IsMaxLevel() ? "PopupMonsterCard_Upgrade_Alert_MaxLevel" : "PopupMonsterCard_Upgrade_Alert_EnoughToLevelUp").Localize());

    public void OnClickLevelUpOff() => PopupManager.ShowToast(
        (_baseCard.IsMaxLevel() ? "PopupMonsterCard_Upgrade_Alert_MaxLevel" : "PopupMonsterCard_Upgrade_Alert_NoMaterial").Localize());

    public void ShowUpgradeAmountText(long amount) => amountView.SetAmount(0, amount, animation: true);

    /// <summary>
    /// Inserts after the last card of equal or lower rarity: a 2 goes into 1, 2, 4 at index 2. With
    /// no such card FindLastIndex gives -1, so the new one goes first.
    /// </summary>
    void Select(ItemDataMonsterCard card) =>
        _selected.Insert(_selected.FindLastIndex(other => other.SpecItem.rarity <= card.SpecItem.rarity) + 1, card);

    void ListCandidates()
    {
        _inventory.Clear();
        // The base card must not be offered as its own material.
        _inventory.AddRange(MonsterCardSystem.GetSpareCards().Where(card => card.Cid != _baseCard.Cid));
    }

    /// <summary>A chosen material can be protected or equipped in the detail view; it must not be consumed then.</summary>
    void DropUnavailableCards()
    {
        _selected.RemoveAll(static card => !MonsterCardSystem.IsSpare(card));
        ListCandidates();
        UpdateView();
    }
}
