using JetBrains.Annotations;

namespace Thornvale.Game.Net.Chat;

/// <summary>The entry point of the chat client.</summary>
public static class QuillfenChat
{
    const int DefaultLimit = 200;

    static Lazy<BadWordSelection>? badWords;

    static QuillfenChat() => StaticState.ResetBy(static () => (MessageLimitLength, badWords) = (DefaultLimit, null));

    /// <summary>The longest text that can be sent, in UTF-16 units.</summary>
    public static int MessageLimitLength { get; private set; } = DefaultLimit;

    /// <summary>Returns a client that is not connected yet, or null if the options are incomplete.</summary>
    public static IQuillfenChat? Create(QuillfenChatOption option) => option.Valid() ? new QuillfenChatImpl(option, new ChatSocket(option.Url)) : null;

    /// <summary>Selects the word lists for chat lines. Names keep those of <see cref="QuillfenBadWordFilter"/>, which also apply here until then.</summary>
    public static void SetBadWordLanguage(params IReadOnlyList<SystemLanguage> languages) => badWords = new(() => new BadWordSelection(languages));

    [PublicAPI]
    public static void SetMessageLimitLength(int length) => MessageLimitLength = length;

    internal static string MaskBadWords(string text) => badWords?.Value.Mask(text) ?? QuillfenBadWordFilter.Filter(text);
}

public sealed class QuillfenChatOption
{
    public string Url { get; init; } = "";

    public long GameId { get; init; }

    public long UserId { get; init; }

    public long? ServerUserId { get; init; }

    public string? ServerId { get; init; }

    /// <summary>Returns the login's current token. Every client knows the client key, so only this proves who the user is.</summary>
    public Func<string>? AccessToken { get; init; }

    public bool Valid() => Url.Length > 0 && GameId != 0 && UserId != 0;
}

public sealed record AuthPayload(string gameId, string gameServerId, long gameUserId, long gameServerUserId)
{
    public static AuthPayload Create(QuillfenChatOption option) =>
        new($"{option.GameId}", option.ServerId ?? "0", option.UserId, option.ServerUserId ?? -1);
}

public static class ChatConst
{
    public const float ReOpenDelayMin = 3, ReOpenDelayMax = 10;
    public const int MaxEmitCountForSecond = 5;
}
