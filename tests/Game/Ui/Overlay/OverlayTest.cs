using Thornvale.Engine.Input;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tests.Battle;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Ui.Overlay;

/// <summary>The game scene with a simulated pointer.</summary>
public abstract class OverlayTest : BattleTest
{
    /// <summary>The request for the raid's season blocks input in the first frames.</summary>
    protected OverlayTest() => Until(static () => NetworkManager.CurProcessedRequest is null);

    protected static void Unlock(params eContentUnlockKey[] keys)
    {
        foreach (var key in keys) PDManager.Data.ContentUnlock.AddUnlocked(key.ToString());
        ContentUnlockSystem.CheckCondition(false);
    }

    /// <summary>All elements of the overlay and the lobby with this name that are switched on.</summary>
    protected static List<SceneObject> AllShown(string name) =>
        [.. InGameUI.Instance!.Object.Parent!.GetAllBelow<Rect>().Select(static rect => rect.Object).Where(element => element.Name == name)];

    protected static SceneObject Shown(string name) => Assert.Single(AllShown(name));

    protected static T Shown<T>() where T : Component => Assert.Single(InGameUI.Instance!.Object.Parent!.GetAllBelow<T>());

    protected static bool IsShown(string name) => AllShown(name).Count > 0;

    protected static string TextOf(string name) => Shown(name).Get<Label>()!.Text;

    /// <summary>Ends with the frame in which the finger lifts: what is asserted next has happened within it.</summary>
    protected void Tap(SceneObject element) => Tap(element.Rect!.InWorld.Center);

    /// <inheritdoc cref="Tap(SceneObject)"/>
    protected void Tap(string name) => Tap(Shown(name));

    /// <inheritdoc cref="Tap(SceneObject)"/>
    protected void Tap(Vector2 place)
    {
        Touch(PointerAction.Down, place);
        Touch(PointerAction.Up, place);
    }

    protected void Touch(PointerAction action, Vector2 place)
    {
        Loop.Pointers.Report(new PointerEvent(action, 0, place));
        Step();
    }

    protected void PressBack()
    {
        Loop.Keys.Press(Key.Escape);
        Step();
    }

    protected void Pass(float seconds)
    {
        for (int frame = 0; frame < seconds * Loop.FramesPerSecond; frame++) Step();
    }

    protected void EnterStage(int order)
    {
        Player.Stage.CurStage = Player.Stage.BestStage = order;
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        AwaitFight();
    }

    protected void AwaitFight() => Until(static () => InGameUI.IsFighting && Hero.HasTarget);

    protected UnitBase MeetBoss()
    {
        EnterStage(5);
        ((StageBattleController)Battle).ForceGoBossWave();
        Until(static () => InGameUI.BossBar!.IsOpen && InGameUI.IsFighting);
        Step();
        return InGameUI.BossBar!.Unit!;
    }
}
