using Thornvale.Engine.Raylib;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Common;
using Thornvale.Game.Services;
using Thornvale.Game.World;

namespace Thornvale.Bench;

/// <summary>The real fight under its overlay: without a window, and in one.</summary>
static class FightBench
{
    const int Enemies = 24, Seconds = 20, Turns = Steady.Turns, MixedStage = 4;

    public static void Run()
    {
        using var loop = new Loop();
        Begin(loop);
        loop.Run(Turns * Seconds); // what is made once is made here

        long start = Stopwatch.GetTimestamp();
        double bytes = Steady.BytesPerFrame(() => loop.Step(), Seconds);
        double took = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Table.Row($"a fight of {Enemies} enemies with effects, without a window", Turns * Seconds / took, "x time", atLeast: 100);
        Table.Row("memory of a steady frame there", bytes, "bytes", atMost: 0);
    }

    public static void RunInWindow()
    {
        const int frames = 120;
        using var display = VirtualDisplay.StartIfNone();
        using var loop = new Loop();
        using var studio = new OffscreenRenderer(loop, 720, 1280);
        Begin(loop);
        // Pools reach their heights unseen, which is quicker; then each picture is met once.
        for (int i = 0; i < Turns * Seconds * Loop.FramesPerSecond; i++) loop.Step(draw: false);
        loop.Run(Seconds);
        OffscreenRenderer.Finish();

        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < frames; i++) loop.Step();
        OffscreenRenderer.Finish();
        double took = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Table.Row($"a fight of {Enemies} in the window, with its screen", frames / took, "a second", atLeast: 30);
        Table.Row("draw calls of the last picture", studio.DrawCalls, "");
        Table.Row("memory of a steady frame there", Steady.BytesPerFrame(() => loop.Step(), seconds: 5), "bytes", atMost: 0);
    }

    static void Begin(Loop loop)
    {
        Sandbox.Start().Stage.CurStage = MixedStage;
        BattleScene.Create();
        while (InGameManager.Battle is not { State: eBattleState.BATTLE }) loop.Step();
        Sandbox.Surround(Enemies);
        TimeManager.SetCloverTimeScale(1);
    }
}
