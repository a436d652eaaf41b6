using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>A new player in the game scene, with the real game data.</summary>
public abstract class BattleTest : GameTest
{
    protected BattleTest()
    {
        // No fight crosses midnight, when the daily reset draws new offers.
        Loop.Clock = new TestClock("2024-06-12 12:00:00");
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

    /// <summary>Plays until the condition holds, or fails.</summary>
    protected void Until(Func<bool> isSo, float seconds = 30, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(isSo))] string wish = "")
    {
        for (float left = seconds; left > 0; left -= 1f / Loop.FramesPerSecond)
        {
            if (isSo()) return;
            Loop.Step();
        }
        Assert.Fail($"Not within {seconds} s: {wish}");
    }
}
