namespace Thornvale.Server.Contests;

/// <summary>
/// Somebody whom nobody plays. Everything about him follows from his number and from the day on which he began, so he
/// needs no memory, is the same at every look, and gets on as time goes by.
/// </summary>
sealed class Neighbour
{
    /// <summary>Accounts of players lie far below.</summary>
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
    readonly double diligence;

    public Neighbour(int uid, DateTimeOffset began)
    {
        this.began = began;
        Uid = uid;
        var dice = new Random(uid);
        Name = first[dice.Next(first.Length)] + second[dice.Next(second.Length)] + (dice.Next(3) == 0 ? dice.Next(1, 100) : "");
        diligence = .3 + dice.NextDouble();
    }

    /// <summary>Nobody when there is no day on which he began: then somebody plays him.</summary>
    public static Neighbour? From(int uid, long? began) =>
        began is { } seconds ? new Neighbour(uid, DateTimeOffset.FromUnixTimeSeconds(seconds)) : null;

    public int Uid { get; }

    public string Name { get; }

    /// <summary>Quick in the first days, then ever slower, as players are.</summary>
    public int StageAt(DateTimeOffset time) => Math.Max(1, (int)(diligence * 130 * Math.Pow(Math.Max(0, (time - began).TotalDays + .5), .6)));

    /// <summary>When a neighbour of middling diligence must have begun to stand at a stage now.</summary>
    public static DateTimeOffset BeganFor(int stage, DateTimeOffset now) => now.AddDays(.5 - Math.Pow(stage / 100d, 1 / .6));

    /// <summary>His luck in one matter, such as a season: the same at every look.</summary>
    public Random LuckIn(int matter) => new(unchecked(Uid * 31 + matter));

    public DateTimeOffset LastSeen(DateTimeOffset now) => now.AddMinutes(-LuckIn((int)(now - DateTimeOffset.UnixEpoch).TotalHours / 8).Next(2, 900));
}
