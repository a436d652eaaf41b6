/*
 * Times how long two long lists take to open and how smoothly they scroll in a game without a
 * window. Run fills the card inventory first, then Measure handles one popup type at a time. Each
 * popup is closed before the next is measured, so that their costs do not mix.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Services;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Stages;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>Opens and scrolls the longest lists of the running game, without a window.</summary>
static class ListBench
{
    const int Frames = 600;
    const float Step = 40;

    public static void Run()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine);
        game.Enter();
        CardScreens.FillInventory(200);
        Measure<PopupMonsterCardInventory>(game, "200 cards");
        Measure<PopupStageSelect>(game, "3,600 stages");
    }

    static void Measure<T>(GameRun game, string what) where T : PopupBase
    {
        long before = Stopwatch.GetTimestamp();
        var popup = PopupManager.Show<T>()!;
        game.Step(draw: true);
        Table.Row($"opening the list of {what}", Stopwatch.GetElapsedTime(before).TotalMilliseconds, "ms", atMost: 100);

        game.Play(1);
        var list = popup.Object.GetBelow<CellList>()!;
        List<double> times = [];
        for (int frame = 0; frame < Frames; frame++)
        {
            before = Stopwatch.GetTimestamp();
            // The remainder wraps the list round: at 980 of a scroll size of 1,000, a step of 40
            // leads to 20.
            list.Position = (list.Position + Step) % list.ScrollSize;
            game.Step(draw: true);
            times.Add(Stopwatch.GetElapsedTime(before).TotalMilliseconds);
        }
        // Of 600 sorted times this takes index 594, so the five slowest frames may exceed the
        // limit.
        Table.Row("scrolling it: 99 % of the frames take at most", times.Order().ElementAt(Frames * 99 / 100), "ms", atMost: 1000.0 / Loop.FramesPerSecond);
        popup.OnClickClose();
        game.Play(1);
    }
}
