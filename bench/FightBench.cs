using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Common;

namespace Thornvale.Bench;

/// <summary>The real fight under its overlay, up to the lists of what is to be drawn.</summary>
static class FightBench
{
    const int Enemies = 24, Seconds = 60, MixedStage = 4;

    public static void Run()
    {
        using var loop = new Loop();
        Practice.Start().Stage.CurStage = MixedStage;
        BattleScene.Create();
        while (InGameManager.Battle is not { State: eBattleState.BATTLE }) loop.Step();
        Practice.Surround(Enemies);
        TimeManager.SetCloverTimeScale(1);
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
}
