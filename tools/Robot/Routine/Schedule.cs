using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Chooses a player's next errand. A day's tickets take longer than he plays, so the battles take turns and share part of his time.</summary>
public sealed class Schedule(Hand hand, IReadOnlyList<Errand> errands)
{
    const double ShareOfBattles = .5, TypicalBattle = 45, ShortPause = 10;

    /// <summary>Leaving starts the main stage over, so he saves up this many seconds and plays several battles in a row.</summary>
    const double ShortestOuting = 150;

    readonly Dictionary<Errand, double> nextLook = [];
    readonly double start = Time.RealTotal;
    double secondsInBattles;
    bool isOut;

    public void DoNext(double secondsLeft)
    {
        var due = errands.Where(errand => Time.RealTotal >= nextLook.GetValueOrDefault(errand) && errand.IsDue()).ToList();
        var chore = due.Where(static errand => errand.Appeal == 0).MinBy(nextLook.GetValueOrDefault);
        isOut = secondsLeft > TypicalBattle && ShareOfBattles * (Time.RealTotal - start) - secondsInBattles > (isOut ? 0 : ShortestOuting);
        var battle = isOut ? due.Where(static errand => errand.Appeal > 0).MaxBy(Longing) : null;

        // Each chore gets its first look before any battle, so that he fights with all that the night has brought.
        if ((chore is not null && !nextLook.ContainsKey(chore) ? chore : battle ?? chore) is { } next) Do(next);
    }

    double Longing(Errand battle) => battle.Appeal * hand.Diary.SecondsSince(battle.Name);

    void Do(Errand errand)
    {
        var (deeds, began) = (hand.Deeds, Time.RealTotal);
        errand.Do();
        string screens = Hand.OpenScreens;
        hand.GoBackToTheFight();

        bool hasWorked = hand.Deeds > deeds;
        if (hasWorked) hand.Diary.Note(errand.Name, $"{Time.RealTotal - began:0} s");
        else hand.Diary.Write($"{errand.Name}: nothing done in {Time.RealTotal - began:0} s{(screens == "" ? "" : $", in {screens}")}");
        if (errand.Appeal > 0) secondsInBattles += Time.RealTotal - began;

        // An errand that ends at once has found its door covered, by a boss's entrance for instance.
        bool isSoonAgain = hasWorked ? errand.Appeal > 0 : Time.RealTotal - began < 1;
        nextLook[errand] = Time.RealTotal + (!isSoonAgain ? errand.Pause : hasWorked ? 0 : ShortPause);
    }
}
