using Thornvale.Engine.Raylib;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Common;

namespace Thornvale.Bench;

/// <summary>The real fight under its overlay: up to the lists of what is to be drawn, and in the window.</summary>
static class FightBench
{
    const int Enemies = 24, Seconds = 60, MixedStage = 4;

    public static void Run()
    {
        using var loop = new Loop();
        Begin(loop);
        loop.Run(4 * Seconds); // what is made once is made here

        Measure($"a fight of {Enemies} enemies with effects, without a window", draw: false, atLeast: 100);
        Measure("the same with all its pictures listed", draw: true, atLeast: null);
        StaticState.Reset();

        void Measure(string what, bool draw, double? atLeast)
        {
            const int frames = Seconds * Loop.FramesPerSecond;
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            for (int i = 0; i < frames; i++) loop.Step(draw: draw);
            double took = Stopwatch.GetElapsedTime(start).TotalSeconds;
            long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            Table.Row(what, Seconds / took, "x time", atLeast);
            Table.Row("memory of a frame there", allocated / (double)frames, "bytes", atMost: 0);
        }
    }

    public static void RunInWindow()
    {
        const int frames = 120;
        StaticState.Reset();
        using var loop = new Loop();
        using var studio = new Studio(loop, 720, 1280);
        Begin(loop);
        loop.Run(4);
        Studio.Finish();

        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < frames; i++) loop.Step();
        Studio.Finish();
        double took = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Table.Row($"a fight of {Enemies} in the window, with its screen", frames / took, "a second", atLeast: 30);
        Table.Row("draw calls of the last picture", studio.DrawCalls, "");
        StaticState.Reset();
    }

    static void Begin(Loop loop)
    {
        Practice.Start().Stage.CurStage = MixedStage;
        BattleScene.Create();
        while (InGameManager.Battle is not { State: eBattleState.BATTLE }) loop.Step();
        Practice.Surround(Enemies);
        TimeManager.SetCloverTimeScale(1);
    }
}
