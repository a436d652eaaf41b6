/*
 * Carries account, save, currency and mail requests to the game service. Most methods only pick
 * the RPC and give Call a factory for the request; Call checks the login, runs the factory, seals
 * and sends the message, and turns the status into the callback and the bool. Because the factory
 * runs after the check, and again for a retry, values read inside it are current ones. The
 * registration check and the account deletion do these steps themselves, since each treats the
 * login or the status differently.
 */
using Google.Protobuf;

namespace Thornvale.Game.Net;

/// <content>Account, saves, currencies and mail.</content>
public sealed partial class GrpcManager
{
    /// <summary>Sent before the login, without a token check. Returns null if the server refuses the call.</summary>
    /// <param name="signIn">Asks for its account in place of the stored one.</param>
    public async GameTask<ACCOUNT_STATE?> CheckRegistration(PlatformAuthInfo? signIn = null)
    {
        await CheckState(false);
        // Seal has to run first, because the next line replaces the common parameters as a whole.
        var request = Seal(new CheckRegistrationRequest());
        // Assigning a new object, instead of adding the sign-in to the present one, keeps the
        // stored uid and device id out of this request and leaves the shared GrpcMetadata
        // parameters untouched.
        if (signIn is not null) request.CommonRequestParam = new CommonRequestParam { PlatformAuthInfos = { signIn } };
        var response = await _gameSerivce.CheckRegistrationAsync(request, GetCallOptions());
        // Null stands for a refusal only, so callers can tell it from the enum's zero value.
        return CheckException(response.CommonResponseData) ? response.AccountState : null;
    }

    /// <summary>A game error code only ends the request, without the usual toasts and analytics event.</summary>
    public async GameTask<bool> UnRegisterUserData(Action<IMessage?>? onComplete)
    {
        // A failed check returns false without calling onComplete, as in Call.
        if (!await CheckState(true)) return false;

        var request = Seal(new UnregisterRequest { Nickname = PDManager.Data.Profile.Nickname });
        var response = await _gameSerivce.UnregisterAsync(request, GetCallOptions(NetworkManager.CurProcessedRequest?.Key));
        bool isDeleted = CheckException(response.CommonResponseData);
        // Three outcomes: success passes the reply and returns true, a common game code passes
        // null and returns false, and another status returns false with no callback.
        if (isDeleted) onComplete?.Invoke(response);
        else if (IsGameCommonExceptionCode(response.CommonResponseData.StatusCode)) onComplete?.Invoke(null);
        return isDeleted;
    }

    public GameTask<bool> CompareAuthId(Action<IMessage?>? onComplete, string authId) =>
        Call(onComplete, _gameSerivce.CompareAuthIdAsync, () => new CompareAuthIdRequest { AuthId = authId });

    public GameTask<bool> UserCountrySet(Action<IMessage?>? onComplete, string country) =>
        Call(onComplete, _gameSerivce.UserCountrySetAsync, () => new UserCountrySetRequest { Country = country });

    /// <summary>
    /// Cloning when the request is built gives each attempt its own copies, so a save entry edited
    /// while the call is running can't change the message being sent.
    /// </summary>
    public GameTask<bool> SavePlayerData(Action<IMessage?>? onComplete, List<UserDataInfo> infos, SaveType type) =>
        Call(onComplete, _gameSerivce.UserDataSaveAsync, () => new UserDataSaveRequest { SaveType = type, UserDataInfos = { infos.Select(info => info.Clone()) } });

    public GameTask<bool> LoadPlayerData(Action<IMessage?>? onComplete, List<eUserData> categories) =>
        Call(onComplete, _gameSerivce.UserDataLoadAsync, () => new UserDataLoadRequest { Categories = { categories.Select(category => category.ToEnumString()) } });

    public GameTask<bool> SetUserNickName(Action<IMessage?>? onComplete, string nickname) =>
        Call(onComplete, _gameSerivce.UserNicknameSetAsync, () => new UserNicknameRequest { NickName = nickname });

    public GameTask<bool> GetUserNickName(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.UserNicknameGetAsync, () => new GetUserNicknameRequest());

    /// <summary>
    /// Takes the name to look up, whereas GetUserNickName sends no name and relies on the account
    /// in the common parameters.
    /// </summary>
    public GameTask<bool> CheckNickName(Action<IMessage?>? onComplete, string nickname) =>
        Call(onComplete, _gameSerivce.NicknameGetAsync, () => new GetNicknameRequest { NickName = nickname });

    public GameTask<bool> GetHardCurrency(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GetUserCurrencyAsync, () => new UserCurrencyRequest());

    public GameTask<bool> AddGem(Action<IMessage?>? onComplete, int amount) =>
        Call(onComplete, _gameSerivce.UserGemEarnedAsync, () => new UserGemEarnedRequest { ItemAmount = amount });

    /// <summary>
    /// The RPC carries the direction, not the sign: spending 5 gems sends ItemAmount 5, not -5.
    /// </summary>
    public GameTask<bool> UseGem(Action<IMessage?>? onComplete, int amount) =>
        Call(onComplete, _gameSerivce.UserGemSpentAsync, () => new UserGemSpentReqeust { ItemAmount = amount });

    public GameTask<bool> AddCostumeTicket(Action<IMessage?>? onComplete, int amount) =>
        Call(onComplete, _gameSerivce.UserTicketCostumeEarnedAsync, () => new UserCostumeTicketEarnedRequest { ItemAmount = amount });

    public GameTask<bool> UseCostumeTicket(Action<IMessage?>? onComplete, int amount) =>
        Call(onComplete, _gameSerivce.UserTicketCostumeSpentAsync, () => new UserCostumeTicketSpentRequest { ItemAmount = amount });

    /// <summary>
    /// The Country field gets the mail language code, read anew for each attempt.
    /// </summary>
    public GameTask<bool> LoadUserPostList(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.UserPostListAsync, () => new UserPostListRequest { Country = LanguageManager.GetPostLanguageCode() });

    /// <summary>
    /// The uid is read inside the factory, after the login check, so a login made by that check is
    /// already reflected.
    /// </summary>
    public GameTask<bool> CheckerUserPost(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.UserPostCheckerAsync, () => new UserPostCheckerRequest { Uid = GetUserUid() });

    public GameTask<bool> ReadUserPost(Action<IMessage?>? onComplete, int uid, int id) =>
        Call(onComplete, _gameSerivce.UserPostReadAsync, () => new UserPostReadRequest { Uid = uid, Id = id });

    /// <summary>
    /// The ids are copied into one message, so the whole batch succeeds or is refused under a
    /// single status.
    /// </summary>
    public GameTask<bool> ReadUserPostAll(Action<IMessage?>? onComplete, int[] ids) =>
        Call(onComplete, _gameSerivce.UserPostReadRepeatAsync, () => new UserPostReadRepeatRequest { Ids = { ids } });
}
