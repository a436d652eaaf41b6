/*
 * Drives the summer event's popup by mouse taps. Open comes first, because Blocks and Offers look
 * inside the popup that is open at that moment.
 */
using Thornvale.Game.Ui.Summer;

namespace Thornvale.Robot;

/// <summary>Plays the summer event by the controls.</summary>
public sealed class Beachgoer(GameRun run)
{
    public IReadOnlyList<SeasonSummerGameCell> Blocks => Popup.GetAllBelow<SeasonSummerGameView>().Single().Cells;
    public List<CellExchangeSummer> Offers => Popup.GetAllBelow<CellExchangeSummer>();

    static SceneObject Popup => PopupManager.GetOpened<PopupSeasonSummer>()!.Object;

    public void Open(string tab)
    {
        if (!PopupManager.IsOpened(ePopupType.SEASON_EVENT_SUMMER)) run.Mouse.Tap("goSeasonSummer");
        run.Play(.8);
        Dreamer.ReadGuide(run);
        run.Mouse.Tap(tab);
        run.Play(.5);
    }

    public void Break(SeasonSummerGameCell block)
    {
        run.Mouse.Tap(block.Object);
        run.Play(.6);
    }

    public void Exchange(CellExchangeSummer offer)
    {
        // The row's is_main_item picks the button: 1 presses btnBuyCostume, any other value
        // btnBuy.
        new Shopper(run).Press(offer.Object, offer.Row.is_main_item == 1 ? "btnBuyCostume" : "btnBuy");
        run.Play(1.5);
    }

    /// <summary>Closes the reward popups that lie over the event's own.</summary>
    public void CloseRewards() => run.Until(() =>
    {
        // The condition itself goes back one popup per check, so a stack of three takes two
        // presses; an empty stack does not satisfy it.
        if (PopupManager.StackCount > 1) run.Mouse.Back();
        return PopupManager.StackCount == 1;
    }, "the festival's popup");
}
