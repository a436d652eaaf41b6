using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Play.Tests.RandomPlay;

/// <summary>Random play on one account, over many runs of the game that end by a kill or by closing the window.</summary>
sealed class RandomSession : IDisposable
{
    const int ShortestRound = 20, LongestRound = 90, ActionsPerMinimising = 400;

    /// <summary>The longest wait for a payment to be killed after.</summary>
    const double SecondsForPayment = 60;

    /// <summary>Seconds that may be added to reach the last modes.</summary>
    const double Overtime = 30 * 60;

    readonly Machine machine;
    readonly int seed;
    readonly Dice dice;
    int runs;
    string standing = "";

    public RandomSession(Machine machine, int seed)
    {
        (this.machine, this.seed, dice) = (machine, seed, new Dice(~seed));
        Auditor = new Auditor(machine);
        Proxy = new StormyProxy(machine, Auditor, seed);
        Player = new RandomPlayer(seed);
    }

    public Auditor Auditor { get; }
    public StormyProxy Proxy { get; }
    public RandomPlayer Player { get; }
    public int Kills { get; private set; }

    /// <summary>As of the last run.</summary>
    public int TutorialsCompleted { get; private set; }

    /// <summary>The modes that the player is taken to.</summary>
    public IReadOnlyList<eBattleMode> Modes { get; init; } = [];

    public string Summary =>
        $"Seed {seed}: {Player.Actions} actions on {Player.ControlsPressed} controls, {runs} runs, {Kills} kills, {Proxy.Counts.Values.Sum()} calls " +
        $"({Proxy.Counts.Where(static count => count.Key != Fault.None).Sum(static count => count.Value)} faulty), {Auditor.Payments} payments; {standing}, {TutorialsCompleted} tutorials\n" +
        $"{Player.Modes.Count} modes: {string.Join(' ', Player.Modes)}\n" +
        $"{Player.Popups.Count} of {PopupAttribute.All.Count} popups, all but: {string.Join(' ', PopupAttribute.All.Keys.Except(Player.Popups).Order())}\n" +
        $"{Auditor.Methods.Count} server methods: {string.Join(' ', Auditor.Methods)}\nRefused: {string.Join(", ", Auditor.Refusals)}";

    public void Dispose() => Proxy.Dispose();

    /// <param name="minutes">Of random actions; starts and the ways back to the fight come on top.</param>
    public void Play(double minutes)
    {
        for (double left = minutes * 60; left > 0 || left > -Overtime && Modes.Except(Player.Modes).Any(); machine.Clock.Pass(Absence()))
            Run(game => left -= PlayRun(game));
        // The last run's saves are checked by one more start.
        Run(static _ => { });
    }

    void Run(Action<GameRun> play)
    {
        using var game = new GameRun(machine, Proxy.Address) { FramesPerPicture = 90 };
        runs++;
        Proxy.Attach(game);
        Player.Join(game);
        try
        {
            Player.Note($"start {runs} on {machine.Clock.GetUtcNow():u}");
            Proxy.Flush();
            Auditor.Restart();
            new Pathfinder(game).LogIn();
            Auditor.CheckLoaded();
            Check(game);
            play(game);
            Check(game);
        }
        catch (Exception error)
        {
            throw new InvalidOperationException(
                $"{error.Message}\n{string.Join('\n', game.Errors.Take(3))}\nSeed {seed}, run {runs}, after:\n{string.Join('\n', Player.LastActions)}", error);
        }
        finally
        {
            Proxy.Detach();
        }
    }

    /// <returns>The seconds of random actions.</returns>
    double PlayRun(GameRun game)
    {
        new Pathfinder(game).Enter();
        var ending = dice.Pick(Enum.GetValues<Ending>());
        double start = Time.RealTotal;
        for (int rounds = dice.Next(1, 4); rounds > 0; rounds--)
        {
            Act(game, dice.Next(ShortestRound, LongestRound));
            if (rounds > 1 && !game.Loop.App.IsQuitting) MoveOn(game);
        }
        if (ending == Ending.KillAfterPayment)
        {
            Proxy.DiesAfterPayment = true;
            Act(game, SecondsForPayment);
        }
        standing = Robot.Player.Standing;
        TutorialsCompleted = PDManager.NormalThemeData.Tutorial.CompletedIds.Count;
        double played = Time.RealTotal - start;

        if (game.Loop.App.IsQuitting) game.Until(() => game.Loop.App.IsAsleep, "the end");
        else if (ending is Ending.Kill or Ending.KillAfterPayment) Kills++;
        else
        {
            ReturnToFight(game);
            Player.Note("close");
            Auditor.ExpectAllSaved();
            game.Close();
        }
        return played;
    }

    void ReturnToFight(GameRun game)
    {
        Player.Note("return to the fight");
        Proxy.IsCalm = true;
        new Pathfinder(game).ReturnToFight();
        Check(game);
    }

    /// <summary>Takes the player to the next mode in turn, those not yet seen first. Chance alone would miss some in an hour.</summary>
    void MoveOn(GameRun game)
    {
        ReturnToFight(game);
        var missing = Modes.Except(Player.Modes).ToList();
        if (missing.Count > 0 || Modes.Count > 0 && dice.Next(2) == 0)
        {
            var mode = dice.Pick(missing.Count > 0 ? missing : Modes);
            Player.Note($"go to {mode}");
            new Pathfinder(game).TryEnter(mode);
        }
        Proxy.IsCalm = false;
    }

    void Act(GameRun game, double seconds)
    {
        for (double end = Time.RealTotal + seconds; Time.RealTotal < end && !Proxy.IsDead && !game.Loop.App.IsQuitting;)
        {
            if (dice.Next(ActionsPerMinimising) == 0) Minimise(game);
            else Player.Act();
            Check(game);
        }
    }

    void Minimise(GameRun game)
    {
        Player.Note("minimise");
        game.Loop.App.Pause();
        if (game.Within(dice.Next(0f, 8f), () => game.Loop.App.IsAsleep)) machine.Clock.Pass(Absence());
        game.Loop.App.Resume();
        Player.Note($"restore on {machine.Clock.GetUtcNow():u}");
    }

    void Check(GameRun game)
    {
        if (NetworkManager.CurProcessedRequest is null) Auditor.CheckBalances();
        if (game.Errors.Count > 0) throw new InvalidOperationException("An error was logged.");
        if (!Auditor.Faults.IsEmpty) throw new InvalidOperationException(string.Join('\n', Auditor.Faults));
    }

    /// <summary>Mostly short. Sometimes it brings offline rewards, or ends just before midnight, so that days, weeks and seasons end in play.</summary>
    TimeSpan Absence() => dice.Next(10) switch
    {
        0 => TimeSpan.FromMinutes(dice.Next(10, 30 * 60)),
        1 or 2 when TimeSpan.FromDays(1) - machine.Clock.GetUtcNow().TimeOfDay is { TotalMinutes: > 2 } left => left - TimeSpan.FromSeconds(dice.Next(5, 90)),
        _ => TimeSpan.FromSeconds(dice.Next(5, 60)),
    };

    enum Ending { Kill, KillAfterPayment, Close }
}
