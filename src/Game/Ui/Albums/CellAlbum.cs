/*
 * Draws one album and handles its level-up button. InitCell binds the album and UpdateView redraws
 * the whole cell, ending with UpdateState, which alone runs again whenever an item cell is
 * redrawn. A click raises the album first, then refreshes the popup and this cell, and logs the
 * new level.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Albums;

/// <summary>One album: its items, the level they must reach, and the next level's effect.</summary>
public sealed class CellAlbum : Component
{
    List<CellItemView> listCellItem = null!;
    Label txtTitle = null!, txtLevel = null!, txtDesc = null!, txtStatBefore = null!, txtStatAfter = null!;
    SceneObject goStatArrow = null!, goInfoOn = null!, goInfoOff = null!, goButtonOn = null!, goButtonOff = null!, goMaxLevel = null!;
    PopupAlbum? _parent;
    /// <summary>
    /// True while UpdateView rebinds the item cells. A redraw in that time would judge a mix of old
    /// and new items, so UpdateState returns at once.
    /// </summary>
    bool isBinding;

    public AlbumData? BindedData { get; private set; }
    public IReadOnlyList<CellItemView> ListCellItem => listCellItem;

    // Items can change while the popup is open, because the battle continues.
    protected override void Created()
    {
        foreach (var cell in listCellItem) cell.Redrawn.Add(UpdateState);
    }

    public void InitCell(PopupAlbum parent, AlbumData bindedData)
    {
        (_parent, BindedData) = (parent, bindedData);
        UpdateView();
    }

    public void UpdateView()
    {
        if (BindedData is not { NextOrCurSpec: { } row } album) return;

        txtTitle.TextLocalize("PopupAlbum_Title_" + row.name_key);
        txtLevel.Text = album.Level.ToString();
        txtDesc.TextLocalize("PopupAlbum_Condition_Equipment", row.condition);
        isBinding = true;
        for (int i = 0; i < listCellItem.Count; i++)
        {
            // With two materials and four cells, the last two get null: they are hidden, but still
            // initialised so that they are not left on the previous album's items.
            var item = album.ListMaterial.ElementAtOrDefault(i)?.itemData;
            listCellItem[i].Object.SetActive(item is not null);
            listCellItem[i].InitCell(eItemCellViewType.ALBUM, item);
        }
        isBinding = false;
        UpdateEffect(album, row);
        // Must follow the reset of isBinding, or it would return without drawing anything.
        UpdateState();
        // TutorialMarkers has null for order 1 of this tutorial, so the cell has to mark itself.
        // The call is made for other albums too, with a false condition.
        if (TutorialManager.IsPlaying)
            TutorialElement.Mark(Object, album.GroupId == PopupAlbum.dataGroupIdForTutorial, eTutorialType.ALBUM_LEVELUP, 1, goButtonOn);
    }

    public void OnClickLevelUp()
    {
        if (BindedData is not { NextOrCurSpec: { } row } album) return;
        if (!album.AddLevel())
        {
            PopupManager.ShowToast("PopupAlbum_NotReady".Localize(row.condition));
            return;
        }

        // The popup is told to leave its cells alone, so this one redraws itself in the next call.
        _parent?.UpdateView(updateCell: false, tweenDelay: false);
        UpdateView();
        _parent?.PlayLevelUpFx(this);
        LogManager.ALBUM_LEVEL_UP(album.GroupId, album.TabType.ToEnumString(), album.Level);
    }

    void UpdateEffect(AlbumData album, SpecAlbum next)
    {
        // Before the first level there is no current row, so the next row's effect supplies the
        // text.
        var effect = (album.CurSpec ?? next).effect_key;
        txtStatBefore.TextLocalize($"HeroEffect_{effect}", HeroEffect.GetValueForDisplay(effect, album.GetEffectValue()));
        txtStatAfter.TextLocalize($"HeroEffect_JustValue_{next.effect_key}", HeroEffect.GetValueForDisplay(next.effect_key, next.effect_value));
    }

    /// <summary>Redraws everything that depends on the items' levels.</summary>
    void UpdateState()
    {
        if (isBinding || BindedData is not { NextOrCurSpec: { } row } album) return;

        foreach (var cell in listCellItem)
        {
            bool isMet = IsMet(cell.BindedData, row.condition);
            cell.SetGrayScale(!isMet);
            cell.TxtLevel.Color = isMet ? Color.White : Facade.COLOR_CURRENCY_LACK;
        }

        // At level 0 a single locked item shows goInfoOff; from level 1 on, the items no longer
        // matter here.
        bool isStarted = album.Level > 0 || album.ListMaterial.All(static material => material.itemData.Unlocked);
        bool isMax = album.Level >= album.GetMaxLevel(), isReady = album.CanLevelUp();
        goInfoOn.SetActive(isStarted);
        goInfoOff.SetActive(!isStarted);
        goButtonOn.SetActive(isReady);
        goButtonOff.SetActive(!isReady && !isMax);
        goMaxLevel.SetActive(isMax);
        goStatArrow.SetActive(!isMax);
        txtStatAfter.Object.SetActive(!isMax);
    }

    /// <summary>
    /// With condition 10, an unlocked weapon of level 9 fails and a currency amount of 10 passes. A
    /// null item and unlisted types count as met. This only colours the cells; the button follows
    /// CanLevelUp.
    /// </summary>
    static bool IsMet(IItemData? item, int condition) => item?.MainType switch
    {
        eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.ACCESSORY or eItemMainType.PET => item.Unlocked && item.Level >= condition,
        eItemMainType.CURRENCY => item.Amount >= condition,
        _ => true,
    };
}
