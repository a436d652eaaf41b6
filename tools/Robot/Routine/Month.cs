using Thornvale.Game.Systems.Items;

namespace Thornvale.Robot;

/// <summary>Lets a keen player play day after day on one machine, with the prologue, the tutorials and the offers, under an <see cref="Auditor"/>.</summary>
public sealed class Month(Machine machine, Diary diary)
{
    /// <summary>On every such day the program is killed halfway, and started again.</summary>
    const int DaysBetweenKills = 4;

    /// <summary>He waits for the popups that open by themselves after a start.</summary>
    const double SecondsOfGreetings = 4;

    /// <summary>When he plays on the days of the week, in hours after the first day's time.</summary>
    static readonly int[] Hours = [0, 3, 10, 1, -2, 12, 9];

    readonly Auditor auditor = new(machine, diary);

    public int MinutesPerDay { get; init; } = 20;

    /// <summary>Of all draws and fights.</summary>
    public int Seed { get; init; } = 1;

    static PlayerData Data => PDManager.Data;

    /// <exception cref="Exception">The game has logged an error, got stuck, has a dead control or has lost something.</exception>
    public DayReport PlayDay()
    {
        var start = Machine.FirstDay.AddDays(diary.Day).AddHours(Hours[diary.Day % Hours.Length]);
        if (start > machine.Clock.GetUtcNow()) machine.Clock.Pass(start - machine.Clock.GetUtcNow());
        diary.Day++;

        List<string>? wasOpen = null;
        var (retries, gems) = (diary.Retries, 0L);
        DayReport? report = null;
        int runs = diary.Day % DaysBetweenKills == 0 ? 2 : 1;
        for (int run = 1; run <= runs; run++)
        {
            // The server runs inside the program, so it starts with it.
            int seed = (Seed * 1000 + diary.Day) * 10 + run;
            machine.StartServer(settings => settings with { RandomSeed = seed, Log = auditor.ServerLog });
            using var game = new GameRun(machine) { HasPrologue = true, HasTutorials = true, HasOffers = true };
            Dice.Rules = new Dice(seed);
            game.Enter();
            diary.BeginRun();
            auditor.CheckStart(game);
            wasOpen ??= diary.Seconds == 0 ? [] : [.. Data.ContentUnlock.UnlockedIds];

            double end = Time.RealTotal + 60.0 * MinutesPerDay / runs;
            if (Adventurer.IsAway) ReadPrologue(game);
            game.Play(SecondsOfGreetings);
            long held = ItemSystem.GetAmount((int)eCurrencyType.GEM);
            new Player(game, diary) { Pausing = () => { auditor.Check(game); CountGems(); } }.PlayFor(end - Time.RealTotal);

            report = DayReport.Take(diary.Day, diary.Retries - retries, gems, [.. Data.ContentUnlock.UnlockedIds.Except(wasOpen)]);
            diary.EndRun();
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
        diary.Note("prologue");
    }
}
