/*
 * Keeps the authentication data in step with the current user id. SetUID begins a new run, tells
 * the OnUID handlers, drops the held data through ClearAuth and, if the settings allow it, starts
 * Auth. Auth posts the token and user id until a request succeeds, the run ends or the attempts
 * are used up. A successful response goes to SetAuthJson, which stores the parsed data and calls
 * the OnAuth handlers. Asset and Server must be set before the user id, because Auth reads them
 * once at its start.
 */
using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Thornvale.Game.Common;

public enum EnumServer
{
    DEV = 0,
    PRODUCTION = 1,
}

public delegate void AuthEventHandler(AuthData authData);

public delegate void AuthClearEventHandler();

public delegate void UserIdEventHandler(long uid);

/// <summary>The addresses of the authentication server and the application's token. Without them no request is sent.</summary>
public sealed class AuthAsset
{
    [JsonProperty("token")] public string Token { get; init; } = "";
    [JsonProperty("enableServerAuth")] public bool EnableServerAuth { get; init; } = true;
    [JsonProperty("urlDev")] public string UrlDev { get; init; } = "";
    [JsonProperty("urlProduction")] public string UrlProduction { get; init; } = "";

    public bool IsValid => Token.Length > 0 && UrlDev.Length > 0 && UrlProduction.Length > 0;

    public string GetUrl(EnumServer server) => server == EnumServer.DEV ? UrlDev : UrlProduction;
}

/// <summary>Requests an access token as soon as a user id is set. Changing the user drops the token and discards any request in flight.</summary>
public static class MerrowAuth
{
    const int Attempts = 10;
    const double SecondsBetween = 5;

    static AuthEventHandler? _onAuth;
    static AuthClearEventHandler? _onAuthClear;
    static UserIdEventHandler? _onUID;
    static readonly Restartable requests = new();

    static MerrowAuth() => StaticState.ResetBy(ReloadDomain);

    public static AuthAsset? Asset
    {
        // Loaded on first read. Null is not remembered, so after a failed load or a reset the next
        // read loads again.
        get => field ??= Settings.Load<AuthAsset>("QuillfenAuth");
        set;
    }

    public static string? URL => Asset?.GetUrl(Server);
    public static string? Token => Asset?.Token;
    public static bool EnableServerAuth => Asset is { EnableServerAuth: true };
    public static EnumServer Server { get; private set; } = EnumServer.PRODUCTION;
    public static long UID { get; private set; }
    public static AuthData? AuthData { get; private set; }
    public static event UserIdEventHandler OnUID
    {
        // Subtracting first keeps a handler from being registered twice; adding it again moves it
        // to the end.
        add => _onUID = _onUID - value + value;
        remove => _onUID -= value;
    }

    /// <summary>Raised when the held token is dropped.</summary>
    [PublicAPI]
    public static event AuthClearEventHandler OnAuthClear
    {
        add => _onAuthClear = _onAuthClear - value + value;
        remove => _onAuthClear -= value;
    }

    /// <summary>A handler added while a token is held is called at once.</summary>
    [PublicAPI]
    public static event AuthEventHandler OnAuth
    {
        add
        {
            _onAuth = _onAuth - value + value;
            if (AuthData is { } held) value(held);
        }
        remove => _onAuth -= value;
    }

    /// <summary>
    /// Applies from the next Auth; one under way keeps the address it built.
    /// </summary>
    public static void SetServer(EnumServer server) => Server = server;

    /// <param name="uid">0 if no user is logged in.</param>
    public static void SetUID(long uid)
    {
        // Setting the same id again neither drops the data nor starts new attempts.
        if (uid == UID) return;
        UID = uid;
        var run = requests.Begin();
        foreach (var handler in Delegate.EnumerateInvocationList(_onUID)) Guard.Run(handler.Invoke, uid);
        ClearAuth();
        // EnableServerAuth is true only if Asset is not null, so it must be tested before Asset is
        // dereferenced.
        if (uid != 0 && EnableServerAuth && Asset!.IsValid) _ = Auth(uid, run);
    }

    public static void ClearAuth()
    {
        if (AuthData is null) return;
        // Cleared before the handlers run, so they already read null.
        AuthData = null;
        foreach (var handler in Delegate.EnumerateInvocationList(_onAuthClear)) Guard.Run(handler.Invoke);
    }

    public static bool SetAuthJson(string? json)
    {
        if (string.IsNullOrEmpty(json)) return false;
        AuthData = AuthConvert.CreateAuthData(json);
        if (AuthData is not { } data) return false;
        foreach (var handler in Delegate.EnumerateInvocationList(_onAuth)) Guard.Run(handler.Invoke, data);
        return true;
    }

    static async GameTask Auth(long uid, Lifetime run)
    {
        string url = AuthConvert.CombineUri(URL, "auth");
        string body = AuthConvert.CreateAuthParamJson(Token, uid);
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            var response = await WebRequest.Post(url, body);
            // The user may have changed during the request; without this check a late answer would
            // store the earlier user's token.
            if (run.IsOver) return;
            if (response.Success)
            {
                // An unreadable answer also ends the attempts; only failed requests are repeated.
                if (!SetAuthJson(response.Text)) Log.Warn("The authentication server's answer can't be read.");
                return;
            }
            // The wait follows the last attempt too, so the warning below comes after 10 waits of
            // 5 seconds, 50 in all, plus the time of the requests.
            if (!await run.RealSeconds(SecondsBetween)) return;
        }
        Log.Warn($"The authentication server gave no answer in {Attempts} attempts.");
    }

    static void ReloadDomain()
    {
        // Ended before the state is reset, so that a waiting Auth stops instead of filling it
        // again.
        requests.End();
        (Asset, AuthData, UID, Server) = (null, null, 0, EnumServer.PRODUCTION);
        (_onAuth, _onAuthClear, _onUID) = (null, null, null);
    }
}
