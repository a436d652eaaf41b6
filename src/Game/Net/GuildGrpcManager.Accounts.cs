namespace Thornvale.Game.Net;

/// <content>Logins and downloads belong to <see cref="GrpcManager"/>. Two of them are passed on to it, and the others are refused.</content>
public sealed partial class GuildGrpcManager
{
    public GameTask<EnumAuthResult> AddAuthInfoAsyncDummy(AuthPlatform authPlatform, string authId) =>
        GrpcManager.Instance.AddAuthInfoAsync(authPlatform, authId);

    public async GameTask AutoLoginAsyncDummy() => await GrpcManager.Instance.AutoLoginAsync();

    public void DeleteLocalData() => throw NotSupported();

    public bool IsLoggedIn(AuthPlatform authPlatform) => throw NotSupported();

    public GameTask<bool> DeleteAuthInfoAsync(AuthPlatform authPlatform) => Refuse<bool>();

    public GameTask<bool> ExchangeAuthInfoAsync(AuthPlatform authPlatform, string authId) => Refuse<bool>();

    public async GameTask ValidAuthInfoAsync() => await Refuse<bool>();

    public GameTask<CheckVersionResult> CheckVersionAsync() => Refuse<CheckVersionResult>();

    public GameTask<string> GetLocalizationDataAsync() => Refuse<string>();

    public GameTask<T> GetLocalizationDataAsync<T>() => Refuse<T>();

    public GameTask<string> GetSpecDataAsync() => Refuse<string>();

    public GameTask<T> GetSpecDataAsync<T>() => Refuse<T>();

    public async GameTask AutoLoginAsync() => await Refuse<bool>();

    public GameTask<string> GenerateUuidAsync() => Refuse<string>();

    /// <summary>Asynchronous, so that the task fails instead of the call.</summary>
    static async GameTask<T> Refuse<T>() => throw NotSupported();

    static NotSupportedException NotSupported() => new("사용할 수 없는 메서드입니다.");
}
