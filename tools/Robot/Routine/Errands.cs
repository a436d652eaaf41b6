using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>The errands of one area of the game. They read the player's records to decide, as a person reads the screen, and change none.</summary>
public abstract class Errands(Hand hand)
{
    const int MostVisits = 8;

    protected Hand Hand => hand;
    protected GameRun Run => hand.Run;
    protected abstract IEnumerable<Errand> List { get; }

    protected static PlayerData Data => PDManager.Data;

    /// <summary>In the order of a day's start: first what brings something, then what spends it.</summary>
    public static IEnumerable<Errand> All(Hand hand) => new Errands[]
    {
        new RewardErrands(hand), new SummonErrands(hand), new GearErrands(hand), new GrowthErrands(hand), new IslandErrands(hand),
        new DungeonErrands(hand), new ContestErrands(hand), new EventErrands(hand),
    }.SelectMany(static area => area.List);

    protected static bool IsLit(string badge) => BadgeFollower.IsLit(badge);

    protected static bool IsOpen(eContentUnlockKey key) => ContentUnlockSystem.CheckUnlocked(key);

    protected static long Held(eCurrencyType currency) => ItemSystem.GetAmount((int)currency);

    /// <summary>An errand that follows the dots to each lit badge under this one, and works where they end.</summary>
    protected Errand AtBadge(string name, string badge, Action work) => new(name, () => IsLit(badge), () =>
    {
        HashSet<string> visited = [];
        while (visited.Count < MostVisits && BadgeFollower.Lit.Find(path => $"{path}/".StartsWith($"{badge}/") && !visited.Contains(path)) is { } lit)
        {
            visited.Add(lit);
            string reached = new BadgeFollower(Run) { Arriving = Hand.ReadHints }.Follow(lit);
            work();
            string screens = Hand.OpenScreens;
            Hand.GoBackToTheFight();

            // The last dot may be on the very button.
            if (!IsLit(lit)) Hand.Deeds++;
            else Hand.Diary.Write($"{lit} stays lit; the dots led to '{reached}' in {screens}");
        }
    });

    /// <inheritdoc cref="AtBadge(string, string, Action)"/>
    protected Errand AtBadge(string name, string badge, params string[] controls) => AtBadge(name, badge, () => Hand.UseAll(controls));
}
