/*
 * Answers the calls a client makes around login: version check, downloads, login itself, and the
 * sign-ins linked to an account. Login stores the client's run id with the account and issues a
 * token for the same account and run; CheckAuthState later compares the two to notice a login from
 * elsewhere. The methods for sign-ins take the account from the call's context and leave the rules
 * to Accounts, which rejects a change by throwing a Refusal.
 */
using System.Security.Cryptography;
using System.Text;
using Grpc.Core;
using Thornvale.Server.Chat;
using Thornvale.Server.Economy;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

/// <summary>The platform service: version check, downloads and login.</summary>
sealed class PlatformEndpoint(ServerSettings settings, Installation installation, Accounts accounts, Tokens tokens, Saves saves, Content content,
    Deposits deposits, ClockCorrection clockCorrection, Gifts gifts, ChatPort chatPort) : UniversalService.UniversalServiceBase
{
    /// <summary>Public: sent before login.</summary>
    static readonly Dictionary<string, string> config = new()
    {
        ["user_data_save_interval"] = "30",
        ["userdata_sync_iterator"] = "10",
        ["ios_coupon_visible_version"] = "0",
    };

    [Open]
    public override Task<CheckVersionResponse> CheckVersion(CheckVersionRequest request, ServerCallContext context)
    {
        // The oldest version itself is still let in: with a limit of 120, 119 must update and 120
        // need not.
        bool isTooOld = request.ClientVersion < settings.OldestClient;
        // Both versions come from the downloads that GetSpecData and GetLocalizationData hand out,
        // so what is announced here matches what is delivered there.
        var response = new CheckVersionResponse
        {
            RequireUpdate = isTooOld ? CheckVersionResponse.Types.UpdateStatus.Force : CheckVersionResponse.Types.UpdateStatus.Needless,
            SpecVersion = content.GameData.Version,
            LocalizationVersion = content.Localization.Version,
            ConfigParams = { config },
        };
        // Added to this response's own map, because the config dictionary is shared by all calls.
        response.ConfigParams["chat_port"] = $"{chatPort.Number}";
        if (settings.Inspector is not null) response.ConfigParams["admin_inspection_on_min_version"] = "0";
        return Answer(response);
    }

    /// <summary>The id is derived from the installation key, so it is stable and can't be guessed.</summary>
    [Open]
    public override Task<UuidResponse> CheckInspector(InspectorRequest request, ServerCallContext context)
    {
        // Hashing gives both sides 32 bytes, as FixedTimeEquals returns early on unequal lengths.
        // The setting must have the form id:password. Without one, nobody is accepted.
        bool isAccepted = settings.Inspector is { } known
            && CryptographicOperations.FixedTimeEquals(Digest(known), Digest($"{request.Id}:{request.Password}"));
        // A rejected inspector gets an ordinary answer with an empty id, not a Refusal.
        return Answer(new UuidResponse { Uuid = isAccepted ? Convert.ToHexString(Digest("inspector")) : "" });
    }

    [Open]
    public override Task<SpecDataResponse> GetSpecData(SpecDataRequest request, ServerCallContext context) => Answer(Describe(content.GameData));

    [Open]
    public override Task<SpecDataResponse> GetLocalizationData(SpecDataRequest request, ServerCallContext context) =>
        Answer(Describe(content.Localization));

    [Open]
    public override Task<UuidResponse> GenerateUuid(UuidRequest request, ServerCallContext context) =>
        Answer(new UuidResponse { Uuid = Guid.NewGuid().ToString() });

    /// <summary>
    /// Called with an expired token, before logging in again. Refuses a client whose account has since been opened elsewhere: its
    /// login would take the account back, and its next save would overwrite the newer progress.
    /// </summary>
    [Open]
    public override Task<CheckAuthStateResponse> CheckAuthState(CheckAuthStateRequest request, ServerCallContext context)
    {
        var (uid, run) = tokens.Owner(context.RequestHeaders.GetValue("access-token"), allowsExpired: true);
        // RunOf gives null for an account that is unknown or deleted, and that passes, so the
        // client can go on to log in. Otherwise a token from run "a" is refused once run "b" has
        // logged in.
        if (accounts.RunOf(uid) is { } latest && latest != run) throw new Refusal(UniversalResponseCode.AuthDuplicatedLogin);
        return Answer(new CheckAuthStateResponse());
    }

    /// <summary>An account counts as new until its first save, because the player may have quit before that.</summary>
    [Open]
    public override Task<LoginResponse> Login(LoginRequest request, ServerCallContext context)
    {
        string run = context.RequestHeaders.GetValue("run-id") ?? "";
        // A request without sign-ins becomes an empty list, which Accounts refuses, so no account
        // is created that nobody could reach again.
        int uid = accounts.Login(request.CommonRequestParam?.PlatformAuthInfos ?? [], run);
        deposits.Refund(uid, run);
        // Has to come before the guide mission is read below and before the client gets its
        // answer, since it may rewrite the player's saves.
        clockCorrection.Apply(uid);
        gifts.PayMovedGuideReward(uid, saves.Read<PlayerGuideMission>(uid, eUserData.GuideMission));
        return Answer(new LoginResponse { Uid = uid, AuthToken = tokens.Issue(uid, run), IsNew = !saves.HasAny(uid) });
    }

    [Reading]
    public override Task<ValidResponse> ValidAuthInfo(ValidRequest request, ServerCallContext context) =>
        Answer(new ValidResponse { ValidPlatformAuthInfos = { accounts.LoginsOf(context.Uid()) } });

    /// <summary>
    /// Adding, updating and exchanging are the same operation: the given sign-in replaces the
    /// account's existing one for that platform.
    /// </summary>
    public override Task<AuthResponse> AddAuthInfo(AuthRequest request, ServerCallContext context) => SetLogin(request, context);

    public override Task<AuthResponse> UpdateAuthInfo(AuthRequest request, ServerCallContext context) => SetLogin(request, context);

    public override Task<AuthResponse> ExchangeAuthInfo(AuthRequest request, ServerCallContext context) => SetLogin(request, context);

    public override Task<AuthResponse> DeleteAuthInfo(AuthRequest request, ServerCallContext context)
    {
        // Only the platform counts, not the id sent with it. Refused if the account has no sign-in
        // on another platform.
        accounts.RemoveLogin(context.Uid(), request.PlatformAuthInfo);
        return Answer(new AuthResponse());
    }

    Task<AuthResponse> SetLogin(AuthRequest request, ServerCallContext context)
    {
        // Refused if the sign-in is missing, invalid or linked to another account. Linking the
        // account's own again is allowed.
        accounts.SetLogin(context.Uid(), request.PlatformAuthInfo);
        return Answer(new AuthResponse());
    }

    /// <summary>
    /// Keyed with the installation's key, so the same text gives a different digest on another
    /// installation.
    /// </summary>
    byte[] Digest(string text) => HMACSHA256.HashData(installation.Key, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Data is passed on as it is, so a Download must already hold gzipped JSON in base64.
    /// </summary>
    static SpecDataResponse Describe(Download download) =>
        new() { Version = download.Version, Data = download.Data, DataType = "json", CompressionType = "gzip", Algorithm = "base64" };
}
