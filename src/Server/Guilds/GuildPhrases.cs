namespace Thornvale.Server.Guilds;

/// <summary>What bots write about their guilds and themselves.</summary>
static class GuildPhrases
{
    static readonly string[] descriptions =
    [
        "Sign the book every day and hit the raid once a week. That is all we ask.",
        "Slow and steady. There is always tea on the stove.",
        "We climb the ranking together. Newcomers are welcome!",
        "Tell us who you are. We read every application.",
        "Night owls and early birds, so somebody is always awake.",
        "No rules, no rush, plenty of biscuits.",
        "We want a medal this season. Bring your best costume.",
    ];

    static readonly string[] introductions =
    [
        "Hammer first, questions later", "Back after supper", "Still looking for an SS spear", "Good hunting, everyone!", "Here for the raid",
        "Mostly napping", "", "", "",
    ];

    static readonly string[] welcomes =
    [
        "Welcome, {0}! Remember to sign the guild book.", "Good to have you, {0}. The raid is through the big door.", "Hello, {0}! Pull up a chair.",
    ];

    public static string Description(int number) => descriptions[number % descriptions.Length];

    public static string Introduction(Random random) => introductions[random.Next(introductions.Length)];

    public static string Welcome(Random random, string name) => string.Format(welcomes[random.Next(welcomes.Length)], name);
}
