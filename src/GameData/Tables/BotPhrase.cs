namespace Thornvale.GameData.Tables;

/// <summary>
/// A text of a simulated guild member. The server stores it as "@key" or "@key argument" in place of words, so that each reader sees it
/// in their own language.
/// </summary>
public readonly record struct BotPhrase(string Key, string Argument = "")
{
    public const string KeyPrefix = "GuildBot_";

    /// <summary>Returns null for what a player wrote.</summary>
    public static BotPhrase? Parse(string stored) => stored.StartsWith($"@{KeyPrefix}", StringComparison.Ordinal) && stored[1..].Split(' ', 2) is var parts
        ? new BotPhrase(parts[0], parts.ElementAtOrDefault(1) ?? "") : null;

    public override string ToString() => $"@{Key} {Argument}".TrimEnd();
}
