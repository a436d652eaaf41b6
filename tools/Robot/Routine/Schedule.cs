using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Chooses a player's next errand. A day's tickets take longer than he plays, so the battles take turns and share part of his time.</summary>
public sealed class Schedule(Hand hand, IReadOnlyList<Errand> errands)
{
    const double ShareOfBattles = .5, TypicalBattle = 45;

    readonly Dictionary<Errand, double> nextLook = [];
    readonly double start = Time.RealTotal;
    double secondsInBattles;

    public void DoNext(double secondsLeft)
    {
        var due = errands.Where(errand => Time.RealTotal >= nextLook.GetValueOrDefault(errand) && errand.IsDue()).ToList();
        var chore = due.Where(static errand => errand.Appeal == 0).MinBy(nextLook.GetValueOrDefault);
        bool hasTimeForBattle = secondsLeft > TypicalBattle && secondsInBattles < ShareOfBattles * (Time.RealTotal - start);
        var battle = hasTimeForBattle ? due.Where(static errand => errand.Appeal > 0).MaxBy(Longing) : null;

        // Each chore gets its first look before any battle, so that he fights with all that the night has brought.
        if ((chore is not null && !nextLook.ContainsKey(chore) ? chore : battle ?? chore) is { } next) Do(next);
    }

    double Longing(Errand battle) => battle.Appeal * hand.Diary.SecondsSince(battle.Name);

    void Do(Errand errand)
    {
        var (deeds, began) = (hand.Deeds, Time.RealTotal);
        errand.Do();
        hand.GoBackToTheFight();

        bool hasWorked = hand.Deeds > deeds;
        if (hasWorked) hand.Diary.Note(errand.Name, $"{Time.RealTotal - began:0} s");
        else hand.Diary.Write($"{errand.Name}: nothing done in {Time.RealTotal - began:0} s");
        if (errand.Appeal > 0) secondsInBattles += Time.RealTotal - began;
        nextLook[errand] = Time.RealTotal + (errand.Appeal > 0 && hasWorked ? 0 : errand.Pause);
    }
}
