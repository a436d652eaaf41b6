/*
 * Shows one dungeon in the list and passes clicks to the action given to Init. Init looks up the
 * dungeon's ticket, draws the entries and has them redrawn on each quarter tick through
 * CheckTimer, which subclasses override to show other counts.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>An entry of the dungeon list, with the tickets or advert entries that the player holds.</summary>
public class CellDungeon : Component
{
    static readonly Color NoneLeft = Utils.GetColor("B3A39A");

    protected Label? txtTicketCount = null;
    SceneObject? goIconTicket = null, goIconAd = null;

    Action? _clickAction;
    SpecDungeonCondition? _specDungeonCondition;

    protected DungeonData? _bindedData { get; private set; }

    public virtual void Init(DungeonData bindedData, Action action)
    {
        _bindedData = bindedData;
        _clickAction = action;
        _specDungeonCondition = SpecCall.GetDungeonCondition(bindedData.DungeonType);
        // The tower, and a dungeon without a condition row, has no ticket count to keep fresh, so
        // no timer is set.
        if (_specDungeonCondition is null || bindedData.DungeonType == eDungeonType.TRIAL_TOWER) return;

        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        // Draws at once instead of leaving the cell stale until the next tick.
        CheckTimer();
    }

    public virtual void CheckTimer()
    {
        if (_specDungeonCondition is { } condition) ShowEntries((eCurrencyType)condition.ticket_item_id, goIconTicket, goIconAd, txtTicketCount!);
    }

    public void OnClicked() => _clickAction?.Invoke();

    protected static void ShowEntries(eCurrencyType ticket, SceneObject? ticketIcon, SceneObject? adIcon, Label count)
    {
        long held = ItemSystem.GetAmount((int)ticket), adverts = DungeonSystem.GetAdCount(ticket);
        // Adverts take the place of tickets only when no ticket is held. With 0 tickets and 2
        // adverts the advert icon and a white 2 appear; with none of either, the ticket icon stays
        // and the 0 takes the NoneLeft colour.
        bool showsAdverts = held < 1 && adverts >= 1;
        ticketIcon?.SetActive(!showsAdverts);
        adIcon?.SetActive(showsAdverts);
        count.Write(showsAdverts ? adverts : held);
        count.Color = held >= 1 || showsAdverts ? Color.White : NoneLeft;
    }
}
