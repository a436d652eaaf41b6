namespace Thornvale.Server.Contests;

/// <summary>
/// A simulated player. Everything is derived from the uid and the start date, so a bot needs no storage, gives repeatable results and
/// progresses over time.
/// </summary>
sealed class Bot
{
    /// <summary>Real accounts have much lower uids.</summary>
    public const int FirstUid = 1_000_000_000;

    static readonly string[] first =
    [
        "Amber", "Ash", "Bramble", "Briar", "Cinder", "Clover", "Copper", "Dusk", "Ember", "Fern", "Flint", "Frost", "Gale", "Hazel", "Honey",
        "Iris", "Ivy", "Juniper", "Lark", "Maple", "Mist", "Moss", "Night", "Oak", "Pepper", "Quill", "Rain", "Reed", "Rowan", "Rust", "Sable",
        "Sage", "Silver", "Sky", "Snow", "Sorrel", "Storm", "Thistle", "Umber", "Willow",
    ];
    static readonly string[] second =
    [
        "", "badger", "bell", "blade", "bloom", "crow", "dancer", "fang", "finch", "fox", "hare", "hawk", "heart", "lantern", "lynx", "moth",
        "otter", "owl", "paw", "piper", "runner", "song", "spark", "sparrow", "star", "tail", "thorn", "walker", "whisker", "wren",
    ];

    readonly DateTimeOffset began;
    readonly double pace;

    public Bot(int uid, DateTimeOffset began)
    {
        this.began = began;
        Uid = uid;
        var random = new Random(uid);
        Name = first[random.Next(first.Length)] + second[random.Next(second.Length)] + (random.Next(3) == 0 ? random.Next(1, 100) : "");
        pace = .3 + random.NextDouble();
    }

    /// <summary>Returns null if there is no start date, which marks a real player.</summary>
    public static Bot? From(int uid, long? began) =>
        began is { } seconds ? new Bot(uid, DateTimeOffset.FromUnixTimeSeconds(seconds)) : null;

    public int Uid { get; }

    public string Name { get; }

    /// <summary>Progress is fast at first and then slows down, like a real player's.</summary>
    public int StageAt(DateTimeOffset time) => Math.Max(1, (int)(pace * 130 * Math.Pow(Math.Max(0, (time - began).TotalDays + .5), .6)));

    /// <summary>The start date at which an average bot would be at this stage now.</summary>
    public static DateTimeOffset BeganFor(int stage, DateTimeOffset now) => now.AddDays(.5 - Math.Pow(stage / 100d, 1 / .6));

    /// <summary>A repeatable generator for this bot and a key, such as a season number.</summary>
    public Random RandomFor(int key) => new(unchecked(Uid * 31 + key));

    public DateTimeOffset LastSeen(DateTimeOffset now) =>
        now.AddMinutes(-RandomFor((int)(now - DateTimeOffset.UnixEpoch).TotalHours / 8).Next(2, 900));
}
