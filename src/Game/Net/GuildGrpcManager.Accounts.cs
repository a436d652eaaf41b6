using JetBrains.Annotations;

namespace Thornvale.Game.Net;

/// <content>Logins and downloads belong to <see cref="GrpcManager"/>. Two of them are passed on to it, and the others are refused.</content>
public sealed partial class GuildGrpcManager
{
    [PublicAPI]
    public GameTask<EnumAuthResult> AddAuthInfoAsyncDummy(AuthPlatform authPlatform, string authId) =>
        GrpcManager.Instance.AddAuthInfoAsync(authPlatform, authId);

    [PublicAPI]
    public async GameTask AutoLoginAsyncDummy() => await GrpcManager.Instance.AutoLoginAsync();

    [PublicAPI]
    public void DeleteLocalData() => throw NotSupported();

    [PublicAPI]
    public bool IsLoggedIn(AuthPlatform authPlatform) => throw NotSupported();

    [PublicAPI]
    public GameTask<bool> DeleteAuthInfoAsync(AuthPlatform authPlatform) => Refuse<bool>();

    [PublicAPI]
    public GameTask<bool> ExchangeAuthInfoAsync(AuthPlatform authPlatform, string authId) => Refuse<bool>();

    [PublicAPI]
    public async GameTask ValidAuthInfoAsync() => await Refuse<bool>();

    [PublicAPI]
    public GameTask<CheckVersionResult> CheckVersionAsync() => Refuse<CheckVersionResult>();

    [PublicAPI]
    public GameTask<string> GetLocalizationDataAsync() => Refuse<string>();

    [PublicAPI]
    public GameTask<T> GetLocalizationDataAsync<T>() => Refuse<T>();

    [PublicAPI]
    public GameTask<string> GetSpecDataAsync() => Refuse<string>();

    [PublicAPI]
    public GameTask<T> GetSpecDataAsync<T>() => Refuse<T>();

    [PublicAPI]
    public async GameTask AutoLoginAsync() => await Refuse<bool>();

    [PublicAPI]
    public GameTask<string> GenerateUuidAsync() => Refuse<string>();

    /// <summary>Asynchronous, so that the task fails instead of the call.</summary>
    static async GameTask<T> Refuse<T>() => throw NotSupported();

    static NotSupportedException NotSupported() => new("사용할 수 없는 메서드입니다."); // "This method cannot be used."
}
