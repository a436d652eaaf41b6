namespace Thornvale.Game.Net.Chat;

/// <summary>The values that client and chat server must share, from <c>content/settings/Chat.json</c>. They are never logged.</summary>
public sealed class ChatSettings
{
    static ChatSettings? current;

    static ChatSettings() => StaticState.ResetBy(static () => current = null);

    public static ChatSettings Current =>
        current ??= Settings.Load<ChatSettings>("Chat") ?? throw new FileNotFoundException("The chat needs settings/Chat.json.");

    /// <summary>Empty to use the chat of the game server.</summary>
    public string Url { get; init; } = "";

    public int GameId { get; init; }

    public string ClientKey { get; init; } = "";

    /// <summary>The word before the token in the authorization header.</summary>
    public string Scheme { get; init; } = "";

    /// <summary>The byte ranges, as start and length, that are reversed in turn when a signing key is derived.</summary>
    public int[][] KeyPermutation { get; init; } = [];
}
