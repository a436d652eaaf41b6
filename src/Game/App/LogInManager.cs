using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.App;

/// <summary>Logs the player in, and links, switches, logs out of or deletes the account.</summary>
public sealed partial class LogInManager : GameObjectSingleton<LogInManager>
{
    const string LAST_SAVED_UUID_PATH = "last_saved_uuid.dat", LAST_LOGIN_KEY_PATH = "last_login_platform.dat";
    const string PLATFORM_GUEST = "GUEST", PLATFORM_GOOGLE = "GOOGLE", PLATFORM_APPLE = "APPLE";

    static LogInManager() => StaticState.ResetBy(static () => IsAuthDone = false);

    /// <summary>A login of this run has succeeded.</summary>
    public static bool IsAuthDone { get; private set; }

    static QuillfenLocalData Files => LocalDataManager.Instance!.LocalData;

    /// <summary>The stored guest auth id; empty if there is none.</summary>
    public static string GetChachedUUID() => Files.LoadOrDiscard<string>(LAST_SAVED_UUID_PATH) ?? "";

    /// <summary>"GUEST", "GOOGLE" or "APPLE"; empty for a guest account that was never linked.</summary>
    public static string GetCachedAuthPlatform() => LocalDataManager.Instance?.LocalData.LoadOrDiscard<string>(LAST_LOGIN_KEY_PATH) ?? "";

    /// <summary>Logs in as the stored guest, or creates a new one.</summary>
    public static async GameTask LoginGuest()
    {
        string uuid = GetChachedUUID();
        if (uuid.Length == 0)
        {
            // The stored login holds the id too, should its own file be lost.
            uuid = GrpcManager.AuthIdOf(AuthPlatform.Guest) ?? await NetworkManager.RequestPlatform(static grpc => grpc.GenerateUuidAsync()) ?? "";
            if (uuid.Length == 0) return;
            Files.Save(uuid, LAST_SAVED_UUID_PATH);
        }
        await AddOrUpdateAuthInfoAsync(AuthPlatform.Guest, uuid);
    }

    public static async GameTask LoginGoogle()
    {
        if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Google))
        {
            IsAuthDone = await NetworkManager.RequestPlatform(static grpc => grpc.AutoLoginAsync());
            if (IsAuthDone) Files.Save(PLATFORM_GOOGLE, LAST_LOGIN_KEY_PATH);
            return;
        }
        var (isSignedIn, userId) = await TryGetGoogleUserID();
        if (isSignedIn) await AddOrUpdateAuthInfoAsync(AuthPlatform.Google, userId);
        else IsAuthDone = false;
    }

    /// <summary>No platform of the game offers this sign-in, so it completes without a login.</summary>
    public static GameTask LoginApple() => default;

    /// <summary>No platform of the game offers this sign-in. It answers with a failure, so that the caller's loading screen ends.</summary>
    public static void TryGetAppleUserID(Action<bool, string> callback) => callback(false, "");

    /// <summary>Logs in with a stored Apple id. The desktop has no Apple sign-in, but switching accounts can leave such an id behind.</summary>
    public static async GameTask ResumeApple() => IsAuthDone = await NetworkManager.RequestPlatform(static grpc => grpc.AutoLoginAsync());

    /// <summary>Logs in to the inspectors' account, if the server accepts the credentials.</summary>
    public static async GameTask<bool> LoginAdmin(string id, string password)
    {
        string authId = await NetworkManager.RequestPlatform(grpc => grpc.CheckInspectorAsync(id, password)) ?? "";
        if (authId.Length == 0) return false;

        FlushLocalData();
        GrpcJwt.Instance.ClearToken();
        GrpcManager.Instance.ClearCommonRequestParam();
        Files.Save(authId, LAST_SAVED_UUID_PATH);
        Files.Save(PLATFORM_GUEST, LAST_LOGIN_KEY_PATH);
        await AddOrUpdateAuthInfoAsync(AuthPlatform.Guest, authId);
        return IsAuthDone;
    }

    /// <summary>Signs in without logging in, to link the account.</summary>
    public static async GameTask<(bool, string)> TryGetGoogleUserID()
    {
        var (isSignedIn, userId, error) = await GameSocialManager.Instance!.LoginToGoogle();
        if (!isSignedIn) Log.Info($"No sign-in: {error}");
        return isSignedIn ? (true, userId) : (false, "");
    }

    /// <summary>Attaches a platform login to the account and logs in with it.</summary>
    public static async GameTask AddOrUpdateAuthInfoAsync(AuthPlatform authPlatform, string authId)
    {
        bool isLoggedIn = await NetworkManager.RequestPlatform(async grpc =>
            await grpc.AddOrUpdateAuthInfoAsync(authPlatform, authId) && await grpc.AutoLoginAsync());
        if (isLoggedIn && authPlatform != AuthPlatform.Guest)
        {
            await CheckAccountLinkReward();
            RememberPlatform(authPlatform);
        }
        IsAuthDone = isLoggedIn;
    }

    /// <summary>Claims the one-time reward for linking the account, which arrives by mail.</summary>
    public static async GameTask CheckAccountLinkReward()
    {
        if (await NetworkManager.RequestCheckPlatformReward() || !await NetworkManager.RequestGetPlatformReward()) return;

        _ = NetworkManager.RequestPostChecker(false);
        PopupManager.Show<PopupCommon>()?.SetData(false, "PopupOption_LogInSuccess".Localize(),
            "PopupOption_AccountLink_Reward_Success".Localize(), eCommonPopupKenType.HAPPY,
            (false, "", null), (true, "Common_Confirm".Localize(), PopupCommon.Close), PopupCommon.Close);
    }

    static void RememberPlatform(AuthPlatform platform)
    {
        if (platform is AuthPlatform.Google or AuthPlatform.Apple)
            Files.Save(platform == AuthPlatform.Google ? PLATFORM_GOOGLE : PLATFORM_APPLE, LAST_LOGIN_KEY_PATH);
    }
}
