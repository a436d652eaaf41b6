namespace Thornvale.Balance.Play;

/// <summary>Simulates a habit for half a year, and records the player after each minute of the first day and after each day.</summary>
sealed class Diary
{
    const int LastDay = 180;

    /// <param name="News">What has opened or was found since the entry before.</param>
    public sealed record Entry(int Stage, int Level, double Attack, double Health, int Draws, int Mission, int BestRarity, string[] News);

    public Diary(World world, Habit habit)
    {
        var player = new Player(world, habit);
        for (int minute = 1; minute <= habit.Minutes; minute++)
        {
            player.Play(60 * minute - player.Clock);
            Minutes.Add(Record(player));
            if (minute <= 60) LongestErrand = player.LongestErrand;
        }
        while (player.Day < LastDay)
        {
            if (player.Day > 0) player.Play(60 * habit.Minutes);
            Days.Add(Record(player));
            player.Leave();
        }
        (FirstBoss, Shares) = (player.FirstBoss, [.. player.Shares()]);
    }

    public List<Entry> Minutes { get; } = [];
    public List<Entry> Days { get; } = [];

    /// <summary>Seconds until the first boss fell.</summary>
    public double FirstBoss { get; }

    /// <summary>The guide mission of the first hour, other than a stage, that took longest.</summary>
    public (double Seconds, int Mission) LongestErrand { get; }

    /// <summary>Each source's share of the growth of damage, on the last day.</summary>
    public (string Source, double Share)[] Shares { get; }

    /// <returns>0 if none is ever found.</returns>
    public int DayOfFirstWeapon(int rarity) => 1 + Days.FindIndex(day => day.BestRarity >= rarity);

    /// <summary>The longest run of entries without a new stage.</summary>
    public static int LongestStand(IEnumerable<Entry> entries) => entries.CountBy(entry => entry.Stage).Max(stand => stand.Value) - 1;

    static Entry Record(Player player)
    {
        var entry = new Entry(player.Stage, player.Level, player.Attack, player.Body, (int)player.EquipmentDraws, player.MissionNumber,
            player.BestRarity, [.. player.News]);
        player.News.Clear();
        return entry;
    }
}
