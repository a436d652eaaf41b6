using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>A new player in the game scene, with the real game data. It is played without drawing, on a clock that follows the frames.</summary>
public abstract class BattleTest : GameTest
{
    /// <summary>No fight crosses midnight, when the daily reset draws new offers.</summary>
    readonly TestClock clock = new("2024-06-12 12:00:00");

    protected BattleTest()
    {
        Loop.Clock = clock;
        FXManager.GetPool().AddTemplates(Loop.Effects.Make);
        Pools.Of("UI").AddTemplates(static name => Templates.Build(name));
        Player = TestPlayer.NewOnRealData();
        PDManager.InitSystems();
        ScenarioBattleController.PassPrologue();
        BattleScene.Create();
        Loop.Step();
    }

    protected PlayerData Player { get; }
    protected static Hero Hero => InGameManager.Hero!;
    protected static BattleController Battle => InGameManager.Battle!;

    protected override void Step(float seconds = 1f / Loop.FramesPerSecond)
    {
        clock.Pass(seconds);
        Loop.Step(seconds, draw: false);
    }
}
