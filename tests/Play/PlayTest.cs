using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests;

/// <summary>A fresh machine. Any error that a run on it logs fails the test.</summary>
public abstract class PlayTest : IDisposable
{
    /// <summary>As values of the enumeration, because a test's name has quotes around a text, which --filter does not take.</summary>
    public static TheoryData<eLanguage> Languages => [.. GameData.Tables.TextFolder.Languages.Select(Enum.Parse<eLanguage>)];

    protected Machine Machine { get; } = new();

    public void Dispose() => Machine.Dispose();

    /// <summary>One run of the program, which ends as a crash would unless it is closed.</summary>
    protected void Run(Action<GameRun> play) => Run(Machine.Address, play);

    /// <param name="server">The address that the game calls.</param>
    protected void Run(Uri server, Action<GameRun> play)
    {
        using var game = new GameRun(Machine, server);
        play(game);
        Assert.True(game.Errors.Count == 0, string.Join('\n', game.Errors));
    }

    protected static void MeetBoss(GameRun game, int stage)
    {
        CallBoss(game, stage);
        game.Until(static () => InGameUI.BossBar!.IsOpen && InGameUI.IsFighting, "the boss");
    }

    /// <summary>Returns as its entrance begins.</summary>
    protected static void CallBoss(GameRun game, int stage)
    {
        FastForward.GoToStage(stage);
        game.Until(static () => InGameUI.IsFighting, "the fight");
        ((StageBattleController)InGameManager.Battle!).ForceGoBossWave();
    }

    protected static void FellBoss()
    {
        var boss = UnitSpawner.Boss!;
        InGameManager.Hero!.Attack(new DamageData(1, false, boss.Position) { isForceKill = true }, boss);
    }
}
