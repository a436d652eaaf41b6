using Newtonsoft.Json;

namespace Thornvale.Game.Common;

public enum EnumServer
{
    DEV = 0,
    PRODUCTION = 1,
}

/// <summary>Where the authentication server is and what proves that the game may ask it. Without it nobody is asked.</summary>
public sealed class AuthAsset
{
    [JsonProperty("token")] public string Token { get; init; } = "";
    [JsonProperty("enableServerAuth")] public bool EnableServerAuth { get; init; } = true;
    [JsonProperty("urlDev")] public string UrlDev { get; init; } = "";
    [JsonProperty("urlProduction")] public string UrlProduction { get; init; } = "";

    public bool IsValid => Token.Length > 0 && UrlDev.Length > 0 && UrlProduction.Length > 0;

    public string GetUrl(EnumServer server) => server == EnumServer.DEV ? UrlDev : UrlProduction;
}

/// <summary>
/// Gets a token for the player from the authentication server, by itself as soon as it knows who he is. Whatever belongs to an
/// earlier player ends with him.
/// </summary>
public static class MerrowAuth
{
    const int Attempts = 10;
    const double SecondsBetween = 5;

    static readonly Callbacks<AuthData> _onAuth = new();
    static int newestRequest;

    static MerrowAuth() => StaticState.ResetBy(ReloadDomain);

    public static AuthAsset? Asset
    {
        get => field ??= Settings.Load<AuthAsset>("QuillfenAuth");
        set;
    }

    public static string? URL => Asset?.GetUrl(Server);
    public static string? Token => Asset?.Token;
    public static bool EnableServerAuth => Asset is { EnableServerAuth: true };
    public static EnumServer Server { get; private set; } = EnumServer.PRODUCTION;
    public static long UID { get; private set; }
    public static AuthData? AuthData { get; private set; }
    public static Callbacks<long> OnUID { get; set; } = new();

    /// <summary>What the token allowed is over.</summary>
    public static Callbacks OnAuthClear { get; set; } = new();

    /// <summary>Who comes late is called at once.</summary>
    public static event Action<AuthData> OnAuth
    {
        add
        {
            _onAuth.Add(value);
            if (AuthData is { } held) value(held);
        }
        remove => _onAuth.Remove(value);
    }

    public static void SetServer(EnumServer server) => Server = server;

    /// <param name="uid">0 for nobody.</param>
    public static void SetUID(long uid)
    {
        if (uid == UID) return;
        UID = uid;
        newestRequest++;
        OnUID.Raise(uid);
        ClearAuth();
        if (uid != 0 && EnableServerAuth && Asset!.IsValid) _ = Auth(uid, newestRequest);
    }

    public static void ClearAuth()
    {
        if (AuthData is null) return;
        AuthData = null;
        OnAuthClear.Raise();
    }

    public static bool SetAuthJson(string? json)
    {
        AuthData = AuthConvert.CreateAuthData(json);
        if (AuthData is null) return false;
        _onAuth.Raise(AuthData);
        return true;
    }

    static async GameTask Auth(long uid, int request)
    {
        string url = AuthConvert.CombineUri(URL, "auth");
        string body = AuthConvert.CreateAuthParamJson(Token, uid);
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            var response = await WebRequest.Post(url, body);
            if (request != newestRequest) return;
            if (response.Success)
            {
                if (!SetAuthJson(response.Text)) Log.Warn("The authentication server's answer can't be read.");
                return;
            }
            await Wait.RealSeconds(SecondsBetween);
            if (request != newestRequest) return;
        }
        Log.Warn($"The authentication server gave no answer in {Attempts} attempts.");
    }

    static void ReloadDomain()
    {
        newestRequest++;
        (Asset, AuthData, UID, Server) = (null, null, 0, EnumServer.PRODUCTION);
        _onAuth.Clear();
        OnUID.Clear();
        OnAuthClear.Clear();
    }
}
