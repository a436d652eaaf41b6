/*
 * Base of the widget tests, which prepares a player, texts and a canvas and offers helpers to tap
 * elements and read them. The constructor runs before each test, so a test can build templates on
 * Sheet at once. The helpers find elements by name among those switched on, and taps go through
 * the same pointer queue and loop steps as other input.
 */
using Thornvale.Engine.Input;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tests.Data;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Ui.Popups;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Ui.Widgets;

/// <summary>A new player with the real game data, an empty canvas and a simulated pointer.</summary>
public abstract class WidgetTest : GameTest
{
    protected const int Gem = (int)eCurrencyType.GEM;

    /// <param name="change">Changes the data first.</param>
    protected WidgetTest(Action<InnerDatas>? change = null)
    {
        Pools.Of("UI").AddTemplates(static name => Templates.Build(name));
        Player = TestPlayer.NewOnRealData(change);
        TestTexts.LoadReal();
        Sheet = Canvas.Make("Sheet").Object;
        // Keeps the sheet above other canvases, so that a tap on a widget meets that widget first.
        Sheet.Get<Canvas>()!.IsOnTop = true;
    }

    protected PlayerData Player { get; }
    protected SceneObject Sheet { get; }

    /// <summary>
    /// Empty when no toast popup exists, so a test can compare the text without checking for null.
    /// </summary>
    protected static string Toast => PopupManager.GetPopup<PopupToast>()?.Object.GetBelow<Label>()?.Text ?? "";

    protected static void Give(int item, long amount) => ItemSystem.AddItem(item, amount, "test", "test");

    /// <summary>
    /// False for an element that is switched off and also for one that does not exist. A misspelt
    /// name therefore passes a check that something is hidden.
    /// </summary>
    protected static bool Shows(Component screen, string name) => All(screen, name).Any();

    /// <summary>
    /// Takes the first match and throws if no active element has the name.
    /// </summary>
    protected static string TextOf(Component screen, string name) => All(screen, name).First().Get<Label>()!.Text;

    /// <summary>The elements of a name that are switched on.</summary>
    protected static IEnumerable<SceneObject> All(Component screen, string name) =>
        screen.Object.GetAllBelow<Rect>().Select(static rect => rect.Object).Where(element => element.IsActive && element.Name == name);

    protected void Tap(Component screen, string name) => Tap(All(screen, name).First());

    protected void Tap(SceneObject element, float held = 0) => Tap(element.Rect!.InWorld.Center, held);

    /// <summary>Returns when buttons accept the next click.</summary>
    protected void Tap(Vector2 place, float held = 0)
    {
        Loop.Pointers.Report(new PointerEvent(PointerAction.Down, 0, place));
        // The press needs a step of its own, so that the loop handles it before the time of
        // holding begins and the release arrives.
        Step();
        Play(held);
        Loop.Pointers.Report(new PointerEvent(PointerAction.Up, 0, place));
        Play(.12f);
    }
}
