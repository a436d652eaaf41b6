using Thornvale.Game.Systems.Items;

namespace Thornvale.Robot;

/// <summary>Lets a keen player play day after day on one machine, with the prologue, the tutorials and the offers, under an <see cref="Auditor"/>.</summary>
public sealed class Month(Machine machine, PlayLog history)
{
    /// <summary>On every such day the program is killed halfway, and started again.</summary>
    const int DaysBetweenKills = 4;

    /// <summary>Time for the popups that open by themselves after a start.</summary>
    const double StartPopupSeconds = 4;

    /// <summary>The start of play on each day of the week, in hours after the first day's time of day.</summary>
    static readonly int[] Hours = [0, 3, 10, 1, -2, 12, 9];

    readonly Auditor auditor = new(machine, history);

    public int MinutesPerDay { get; init; } = 20;

    /// <summary>Of all draws and fights.</summary>
    public int Seed { get; init; } = 1;

    static PlayerData Data => PDManager.Data;

    /// <exception cref="Exception">The game has logged an error, got stuck, has a dead control or has lost something.</exception>
    public DayReport PlayDay()
    {
        var start = Machine.FirstDay.AddDays(history.Day).AddHours(Hours[history.Day % Hours.Length]);
        if (start > machine.Clock.GetUtcNow()) machine.Clock.Pass(start - machine.Clock.GetUtcNow());
        history.Day++;

        List<string>? wasOpen = null;
        var (retries, gems) = (history.Retries, 0L);
        DayReport? report = null;
        int runs = history.Day % DaysBetweenKills == 0 ? 2 : 1;
        for (int run = 1; run <= runs; run++)
        {
            // The server runs inside the program, so it starts with it.
            int seed = (Seed * 1000 + history.Day) * 10 + run;
            machine.StartServer(settings => settings with { RandomSeed = seed, Log = auditor.ServerLog });
            using var game = new GameRun(machine) { HasPrologue = true, HasTutorials = true, HasOffers = true };
            Dice.Rules = new Dice(seed);
            game.Enter();
            history.BeginRun();
            auditor.CheckStart(game);
            wasOpen ??= history.Seconds == 0 ? [] : [.. Data.ContentUnlock.UnlockedIds];

            double end = Time.RealTotal + 60.0 * MinutesPerDay / runs;
            if (Adventurer.IsAway) ReadPrologue(game);
            game.Play(StartPopupSeconds);
            long held = ItemSystem.GetAmount((int)eCurrencyType.GEM);
            new Player(game, history) { BeforeAction = () => { auditor.Check(game); CountGems(); } }.PlayFor(end - Time.RealTotal);

            report = DayReport.Take(history.Day, history.Retries - retries, gems, [.. Data.ContentUnlock.UnlockedIds.Except(wasOpen)]);
            history.EndRun();
            auditor.End(game, isKilled: run < runs);

            void CountGems()
            {
                long now = ItemSystem.GetAmount((int)eCurrencyType.GEM);
                (gems, held) = (gems + Math.Max(0, now - held), now);
            }
        }
        return report!;
    }

    void ReadPrologue(GameRun game)
    {
        new StoryReader(game) { ReadingTime = 1 }.ReadUntil(static () => !Adventurer.IsAway);
        history.Note("prologue");
    }
}
