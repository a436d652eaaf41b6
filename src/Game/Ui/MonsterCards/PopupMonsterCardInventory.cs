using JetBrains.Annotations;
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>All owned cards under a filter, below the five that are equipped.</summary>
[Popup(ePopupType.MONSTER_CARD_INVENTORY)]
public sealed class PopupMonsterCardInventory : PopupBase
{
    /// <summary>Filter 0 is all cards, 1 to 4 are the sets, and the filters after them are the rarities from 3 up.</summary>
    const int LastSetFilter = 4, FirstRarity = 3;

    MonsterCardInventoryInfoView infoView = null!;
    MonsterCardDetailInfoView detailView = null!;
    MonsterCardSetInfoView setInfoView = null!;
    MonsterCardChangeView changeView = null!;
    UCSysTypeTabGroup tabGroup = null!;
    CellList scroller = null!;
    MonsterCardColumnView lineTemplate = null!;
    SceneObject goEmpty = null!;

    List<MonsterCardColumnData> _data = [];
    long _selectedUid;
    int _selectedCategory;

    /// <summary>Null unless the popup is open.</summary>
    public static PopupMonsterCardInventory? Active => PopupManager.GetOpened<PopupMonsterCardInventory>();

    /// <summary>The player is asked which card to replace.</summary>
    [PublicAPI]
    public static bool isChangeMode => Active?.changeView.IsOpen == true;

    public override void Show()
    {
        base.Show();
        _selectedUid = 0;
        HideViews();
        // Through the group, so that its mark and caption follow the reset.
        tabGroup.Select(0);
    }

    public override void OnClickClose()
    {
        base.OnClickClose();
        HideViews();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.MONSTER_CARD);
    }

    /// <summary>Call after cards were removed or upgraded.</summary>
    public void Init()
    {
        InitData();
        if (detailView.IsRunning) detailView.UpdateView();
    }

    public void InitData()
    {
        _data = MonsterCardColumnData.LinesOf(PDManager.Data.MonsterCard.Items.Where(card => card.IsKnown && PassesFilter(card)));
        goEmpty.SetActive(_data[0].ListData.Count == 0);
        scroller.Show(_data, lineTemplate, (line, cards) =>
        {
            line.InitCell(cards, MonsterCardColumnView.eCellType.Inventory);
            line.CheckSelected(_selectedUid);
        });
        scroller.ScrollToStart();
        UpdateView();
    }

    public void UpdateView()
    {
        infoView.UpdateView();
        scroller.Refresh();
    }

    public void ResetSelected()
    {
        _selectedUid = 0;
        UpdateView();
    }

    public void ShowDetailView(ItemDataMonsterCard card, bool isUp)
    {
        _selectedUid = card.Cid;
        UpdateView();
        detailView.Show(card, isUp);
    }

    public void ShowSetInfoView(int groupId) => setInfoView.Show(groupId);

    /// <summary>Closes what would cover the choice; the card may come from the upgrade popup.</summary>
    public void ShowChangeView(ItemDataMonsterCard card)
    {
        PopupManager.GetOpened<PopupMonsterCardUpgrade>()?.OnClickClose();
        detailView.Hide();
        changeView.Show(card);
    }

    public void OnTabSelect(int idx)
    {
        _selectedCategory = idx;
        InitData();
    }

    public void OnClickSummonCard()
    {
        // Selecting the tab that is already open would close it.
        if (LobbyUI.BottomTab is { SelectedTab: not eTabMenuType.SUMMON } bar) bar.SelectTab(eTabMenuType.SUMMON);
        LobbyUI.BottomTab?.GetTab<TabContentSummon>()?.SelectTab(TabContentSummon.eSummonViewType.MONSTER_CARD);
        OnClickClose();
    }

    public void OnClickDecomposition() => PopupManager.Show(ePopupType.MONSTER_CARD_DECOMPOSITION);

    bool PassesFilter(ItemDataMonsterCard card) => _selectedCategory switch
    {
        0 => true,
        <= LastSetFilter => card.SpecMonsterCard.set_group_id == _selectedCategory,
        _ => card.SpecItem.rarity == _selectedCategory - LastSetFilter - 1 + FirstRarity,
    };

    void HideViews()
    {
        setInfoView.Object.SetActive(false);
        detailView.Object.SetActive(false);
        changeView.Object.SetActive(false);
    }
}
