using Thornvale.GameData.Tables;

namespace Thornvale.Server.Guilds;

/// <summary>Picks the guild descriptions, introductions and greetings of bots. The texts are in content/texts.</summary>
static class GuildPhrases
{
    const int Descriptions = 7, Introductions = 6, Welcomes = 3;

    /// <summary>The weight of having no introduction, against 1 for each introduction.</summary>
    const int Silences = 3;

    public static string Description(int number) => Phrase("Description", number % Descriptions);

    public static string Introduction(Random random) =>
        random.Next(Introductions + Silences) is < Introductions and var index ? Phrase("Introduction", index) : "";

    public static string Welcome(Random random, string name) => Phrase("Welcome", random.Next(Welcomes), name);

    static string Phrase(string kind, int index, string argument = "") => new BotPhrase($"{BotPhrase.KeyPrefix}{kind}_{index + 1}", argument).ToString();
}
