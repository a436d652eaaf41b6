using JetBrains.Annotations;

namespace Thornvale.Game.Net;

/// <content>The login, which all services share. It is renewed before its token expires.</content>
public sealed partial class GrpcManager
{
    const string RunIdHeader = "run-id";

    bool? _isNew;
    AsyncLazy<bool>? login;

    /// <summary>Whether the last login created an account, or found one without saved data.</summary>
    public bool IsNew => _isNew ?? throw new InvalidOperationException("Login을 완료한 후에 IsNew값을 사용할 수 있습니다."); // "IsNew can be read after a login."

    /// <summary>Logs in with the stored sign-ins unless the token is still valid. Returns false if the server refuses.</summary>
    public GameTask<bool> AutoLoginAsync()
    {
        if (GrpcMetadata.CommonRequestParam is not { PlatformAuthInfos.Count: > 0 })
            // "Log in on a platform first, as a guest for example, then call AddAuthInfo."
            throw new InvalidOperationException("최소한 1개의 플랫폼 로그인을 해야합니다. Guest, 구글 등의 로그인을 한 후 AddAuthInfo를 호출해주세요.");
        return CheckState(true);
    }

    /// <summary>Deletes the stored login and the token.</summary>
    [PublicAPI]
    public async GameTask LogoutAsync()
    {
        GrpcJwt.Instance.ClearToken();
        DeleteLocalData();
        Shutdown();
        await CheckState(false);
    }

    /// <summary>A new id for a guest; empty when the server refuses.</summary>
    public async GameTask<string> GenerateUuidAsync()
    {
        await CheckState(false);
        var response = await platform.GenerateUuidAsync(Seal(new UuidRequest()), GetCallOptions());
        return CheckException(response.CommonResponseData) ? response.Uuid : "";
    }

    /// <summary>The guest id of the inspection account; empty if the server rejects the credentials.</summary>
    public async GameTask<string> CheckInspectorAsync(string id, string password)
    {
        await CheckState(false);
        var response = await platform.CheckInspectorAsync(Seal(new InspectorRequest { Id = id, Password = password }), GetCallOptions());
        return CheckException(response.CommonResponseData) ? response.Uuid : "";
    }

    internal async GameTask<bool> CheckLogin()
    {
        if (login is { IsRunning: true } running) await running;
        if (!GrpcJwt.Instance.IsExpire()) return true;
        if (GrpcJwt.Instance.IsExistToken() && !await CheckAuthState()) return false;

        if (login is not { IsRunning: true }) login = new AsyncLazy<bool>(LoginAndGetJWT);
        return await login;
    }

    async GameTask<bool> CheckAuthState()
    {
        var response = await platform.CheckAuthStateAsync(Seal(new CheckAuthStateRequest()), GetCallOptions());
        return CheckException(response.CommonResponseData);
    }

    async Task<bool> LoginAndGetJWT()
    {
        await CheckState(false);
        var options = GetCallOptions();
        options.Headers!.Add(RunIdHeader, GrpcMetadata.RunId);
        var response = await platform.LoginAsync(Seal(new LoginRequest()), options);
        if (!CheckException(response.CommonResponseData)) return false;

        GrpcJwt.Instance.SetToken(response.AuthToken);
        _isNew = response.IsNew;
        GrpcMetadata.CommonRequestParam!.Uid = response.Uid;
        GrpcMetadata.Save();
        return true;
    }
}
