/*
 * Shows one ticket with its advert count and reports the player's answer through a callback.
 * SetData stores the ticket before drawing, and both buttons end in Answer.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Asks whether to watch an advert for a dungeon entry. The caller plays the advert.</summary>
[Popup(ePopupType.DUNGEON_ASK_ADS)]
public sealed class PopupDungeonAskAds : PopupBase
{
    CellItemView itemView = null!;
    Label txtAdCount = null!;

    int _type;
    Action<bool>? _onResultEvent;

    public static void Ask(int ticketId, Action onAgreed) => PopupManager.Show<PopupDungeonAskAds>()?.SetData(ticketId, isAgreed =>
    {
        // A refusal ends here, so callers of Ask learn only of agreement.
        if (isAgreed) onAgreed();
    });

    /// <param name="type">The ticket's item id.</param>
    public void SetData(int type, Action<bool>? onResultEvent)
    {
        _type = type;
        _onResultEvent = onResultEvent;
        // Needs _type to be set already, as the cell is built from that field.
        InitData();
        // The item id doubles as the currency type, so the two numberings must agree for tickets.
        UpdateAdCount((eCurrencyType)type);
    }

    public void InitData() => itemView.InitCell(eItemCellViewType.REWARD, new RewardData(_type, 1));

    public void UpdateAdCount(eCurrencyType currencyType) =>
        txtAdCount.Text = $"{DungeonSystem.GetAdCount(currencyType)}/{DungeonSystem.GetDungeonTicketAdMaxCount(currencyType)}";

    public void OnClickConfirm() => Answer(true);

    public void OnClickCancel() => Answer(false);

    void Answer(bool isAgreed)
    {
        // Hides the popup first, so the callback runs after the close request.
        PopupManager.Hide(popupType);
        _onResultEvent?.Invoke(isAgreed);
    }
}
