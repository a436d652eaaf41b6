using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Robot;

/// <summary>The errands of one area of the game. They read the player's records to decide, as a person reads the screen, and change none.</summary>
public abstract class Errands(ScreenDriver driver)
{
    const int MaxVisits = 8;

    protected ScreenDriver Driver => driver;
    protected GameRun Run => driver.Run;
    protected abstract IEnumerable<Errand> List { get; }

    protected static PlayerData Data => PDManager.Data;

    /// <summary>In the order of a day's start: earning before spending.</summary>
    public static IEnumerable<Errand> All(ScreenDriver driver) => new Errands[]
    {
        new RewardErrands(driver), new SummonErrands(driver), new GearErrands(driver), new GrowthErrands(driver), new IslandErrands(driver),
        new DungeonErrands(driver), new ContestErrands(driver), new EventErrands(driver),
    }.SelectMany(static area => area.List);

    protected static bool IsLit(string badge) => BadgeFollower.IsLit(badge);

    protected static bool IsOpen(eContentUnlockKey key) => ContentUnlockSystem.CheckUnlocked(key);

    protected static long Held(eCurrencyType currency) => ItemSystem.GetAmount((int)currency);

    /// <summary>An errand that follows the dots to each lit badge under this one, and works where they end.</summary>
    protected Errand AtBadge(string name, string badge, Action work) => new(name, () => IsLit(badge), () =>
    {
        HashSet<string> visited = [];
        while (visited.Count < MaxVisits && BadgeFollower.Lit.Find(path => $"{path}/".StartsWith($"{badge}/") && !visited.Contains(path)) is { } lit)
        {
            visited.Add(lit);
            string reached = new BadgeFollower(Run) { Arriving = Driver.ReadHints }.Follow(lit);
            work();
            string screens = ScreenDriver.OpenScreens;
            Driver.GoBackToTheFight();

            // The last dot may be on the button itself.
            if (!IsLit(lit)) Driver.Successes++;
            else Driver.History.Write($"{lit} stays lit; the dots led to '{reached}' in {screens}");
        }
    });

    /// <inheritdoc cref="AtBadge(string, string, Action)"/>
    protected Errand AtBadge(string name, string badge, params string[] controls) => AtBadge(name, badge, () => Driver.UseAll(controls));
}
