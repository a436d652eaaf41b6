using static Thornvale.Game.Net.GrpcManager;

namespace Thornvale.Game.Net;

/// <content>The account, saves and the version check.</content>
public sealed partial class NetworkManager : ISaveServer
{
    bool ISaveServer.IsNew => GrpcManager.Instance.IsNew;

    IReadOnlyDictionary<string, string> ISaveServer.ConfigParams => GrpcManager.Instance.ConfigParams;

    /// <summary>Renews the login if it has expired, and returns whether it is valid.</summary>
    public static async GameTask<bool> RequestCheckState() => await Request<SimpleResponse>(static (grpc, done) => grpc.CheckStateForce(done)) is { result: true };

    /// <summary>Whether this version may continue. Maintenance and forced updates show their own popups.</summary>
    public static async GameTask<bool> RequestCheckGameVersion(bool isOnFirstInitialize) =>
        await Request<SimpleResponse>((grpc, done) => grpc.CheckGameVersion(done, isOnFirstInitialize)) is { result: true };

    /// <summary>Deletes the account. After one silent retry, only the player can retry.</summary>
    public static GameTask<UnregisterResponse?> RequestUnRegisterUserData() =>
        Request<UnregisterResponse>(static (grpc, done) => grpc.UnRegisterUserData(done), retries: 0);

    public static GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType) =>
        Save(infos, saveType, isNext: false);

    /// <summary>Goes before all waiting requests except reports of earned currency.</summary>
    public static GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType) =>
        Save(infos, saveType, isNext: true);

    public static GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories) =>
        Request<UserDataLoadResponse>((grpc, done) => grpc.LoadPlayerData(done, categories), isBlock: false);

    /// <summary>Looks up the account that a sign-in belongs to.</summary>
    public static GameTask<CompareAuthIdResponse?> RequestCompareAuthId(string authId) =>
        Request<CompareAuthIdResponse>((grpc, done) => grpc.CompareAuthId(done, authId));

    public static GameTask<bool> RequestUserCountrySet(string country) =>
        Do<UserCountrySetResponse>((grpc, done) => grpc.UserCountrySet(done, country), takes: Takes.Nothing);

    public static GameTask<UserNicknameResponse?> RequestSetUserNickName(string nickname) =>
        Request<UserNicknameResponse>((grpc, done) => grpc.SetUserNickName(done, nickname));

    public static GameTask<GetUserNicknameResponse?> RequestGetUserNickName() =>
        Request<GetUserNicknameResponse>(static (grpc, done) => grpc.GetUserNickName(done));

    /// <summary>Whether a name is free.</summary>
    public static GameTask<GetUserNicknameResponse?> RequestCheckNickName(string nickname) =>
        Request<GetUserNicknameResponse>((grpc, done) => grpc.CheckNickName(done, nickname));

    GameTask<UserDataLoadResponse?> ISaveServer.RequestLoadPlayerData(List<eUserData> categories) => RequestLoadPlayerData(categories);

    GameTask<UserDataSaveResponse?> ISaveServer.RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType) => RequestSavePlayerData(infos, saveType);

    GameTask<UserDataSaveResponse?> ISaveServer.RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType) =>
        RequestSavePlayerDataImmediately(infos, saveType);
}
