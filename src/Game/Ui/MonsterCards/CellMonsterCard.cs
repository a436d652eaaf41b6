/*
 * Shows one owned card and passes clicks to the handler given to InitCell. InitCell has to come
 * first, because the update methods read Data without a null check; after that they can be called
 * singly to refresh part of the cell.
 */
using Thornvale.Game.Systems.MonsterCards;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>An owned card with its level and marks.</summary>
public sealed class CellMonsterCard : MonsterCardFace
{
    Label txtLevel = null!;
    SceneObject goRedDot = null!, goKeep = null!, goEquipped = null!, goReserved = null!;
    /// <summary>
    /// Optional parts: a cell without them ignores the matching SetSelected call.
    /// </summary>
    SceneObject? goSelectedFrame = null, goSelectedCheck = null;
    Action<CellMonsterCard>? _clickAction;

    /// <summary>Null until the first <see cref="InitCell"/>.</summary>
    public ItemDataMonsterCard? Data { get; private set; }

    public void InitCell(ItemDataMonsterCard card, Action<CellMonsterCard>? action = null)
    {
        (Data, _clickAction) = (card, action);
        // Without a handler the cell is for display only, as in the detail and change views.
        Get<Button>()?.IsEnabled = action is not null;
        Show(card.SpecItem);
        UpdateView();
    }

    public void UpdateView()
    {
        txtLevel.Write(Data!.Level);
        goKeep.SetActive(Data.IsProtected);
        UpdateEquipped();
        UpdateRedDot();
    }

    public void OnClick()
    {
        _clickAction?.Invoke(this);
        // The handler may have taken the card off the new list, as a click in the inventory does,
        // so the dot is read again afterwards.
        UpdateRedDot();
    }

    public void UpdateRedDot() => goRedDot.SetActive(MonsterCardSystem.IsNewCid(Data!.Cid));

    public void UpdateEquipped()
    {
        goEquipped.SetActive(Data!.IsEquipped);
        goReserved.SetActive(Data.IsReserved);
    }

    public void SetSelectedFrame(bool isSelected) => goSelectedFrame?.SetActive(isSelected);

    public void SetSelectedCheck(bool isSelected) => goSelectedCheck?.SetActive(isSelected);
}
