using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;

namespace Thornvale.Robot;

/// <summary>Chooses the next errand. A day's tickets take longer than a day's play, so the battles take turns within a share of the time.</summary>
public sealed class Schedule(ScreenDriver driver, IReadOnlyList<Errand> errands)
{
    const double ShareOfBattles = .5, TypicalBattle = 45, ShortPause = 10;

    /// <summary>A player who is still winning on the main stage leaves it less often, and catches up on battles once a boss has beaten him.</summary>
    const double ShareWhileWinning = .15;

    /// <summary>Leaving restarts the main stage, so battles are played in batches of at least this many seconds.</summary>
    const double ShortestOuting = 150;

    readonly Dictionary<Errand, double> nextLook = [];
    readonly double start = Time.RealTotal;
    double secondsInBattles;
    bool isOut;

    public void DoNext(double secondsLeft)
    {
        var due = errands.Where(errand => Time.RealTotal >= nextLook.GetValueOrDefault(errand) && errand.IsDue()).ToList();
        var chore = due.Where(static errand => errand.Weight == 0).MinBy(nextLook.GetValueOrDefault);
        double share = StageBattleController.StageClimbType == eStageClimbType.LOOP ? ShareOfBattles : ShareWhileWinning;
        isOut = secondsLeft > TypicalBattle && share * (Time.RealTotal - start) - secondsInBattles > (isOut ? 0 : ShortestOuting);
        var battle = isOut ? due.Where(static errand => errand.Weight > 0).MaxBy(Priority) : null;

        // Each chore runs once before any battle, so that the offline reward is spent first.
        if ((chore is not null && !nextLook.ContainsKey(chore) ? chore : battle ?? chore) is { } next) Do(next);
    }

    double Priority(Errand battle) => battle.Weight * driver.History.SecondsSince(battle.Name);

    void Do(Errand errand)
    {
        var (successes, began) = (driver.Successes, Time.RealTotal);
        errand.Do();
        string screens = ScreenDriver.OpenScreens;
        driver.GoBackToTheFight();

        bool hasWorked = driver.Successes > successes;
        if (hasWorked) driver.History.Note(errand.Name, $"{Time.RealTotal - began:0} s");
        else driver.History.Write($"{errand.Name}: nothing done in {Time.RealTotal - began:0} s{(screens == "" ? "" : $", in {screens}")}");
        if (errand.Weight > 0) secondsInBattles += Time.RealTotal - began;

        // An errand that ends at once has found its first control covered, by a boss's entrance for instance.
        bool isSoonAgain = hasWorked ? errand.Weight > 0 : Time.RealTotal - began < 1;
        nextLook[errand] = Time.RealTotal + (!isSoonAgain ? errand.Pause : hasWorked ? 0 : ShortPause);
    }
}
