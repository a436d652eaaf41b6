using Google.Protobuf.Collections;
using Grpc.Core;

namespace Thornvale.Game.Net;

/// <content>
/// The account's sign-ins. Before the first login they are only stored locally; the login request carries them.
/// </content>
public sealed partial class GrpcManager
{
    static RepeatedField<PlatformAuthInfo> SignIns => GrpcMetadata.CommonRequestParam!.PlatformAuthInfos;

    static bool _isLoggedin => GrpcMetadata.CommonRequestParam!.Uid != 0;

    /// <summary>Whether the account has a sign-in of this platform.</summary>
    public bool IsLoggedIn(AuthPlatform authPlatform) => Find(authPlatform) is not null;

    public static string? AuthIdOf(AuthPlatform authPlatform) => Find(authPlatform)?.AuthId;

    /// <summary>Deletes the stored login. The login in memory stays valid for this run.</summary>
    public void DeleteLocalData() => GrpcMetadata.DeleteFile();

    /// <summary>Clears the login in memory without touching the file.</summary>
    public void ClearCommonRequestParam()
    {
        GrpcMetadata.CommonRequestParam!.Uid = 0;
        SignIns.Clear();
    }

    /// <summary>Links the sign-in, replacing an earlier one of the same platform.</summary>
    public async GameTask<bool> AddOrUpdateAuthInfoAsync(AuthPlatform authPlatform, string authId)
    {
        var result = await AddAuthInfoAsync(authPlatform, authId);
        if (result == EnumAuthResult.UPDATE) result = await UpdateAuthInfoAsync(authPlatform, authId);
        return result != EnumAuthResult.FAIL;
    }

    /// <summary>Logs in with only this sign-in. On failure the current account is kept, in memory and in the file.</summary>
    public async GameTask<bool> SwitchAccountAsync(AuthPlatform authPlatform, string authId)
    {
        var before = GrpcMetadata.CommonRequestParam!.Clone();
        bool isSwitched = false;
        try
        {
            ClearCommonRequestParam();
            SignIns.Add(new PlatformAuthInfo { AuthPlatform = authPlatform, AuthId = authId });
            return isSwitched = await LoginAndGetJWT();
        }
        finally
        {
            if (!isSwitched)
            {
                ClearCommonRequestParam();
                GrpcMetadata.CommonRequestParam.MergeFrom(before);
            }
        }
    }

    public async GameTask<bool> DeleteAuthInfoAsync(AuthPlatform authPlatform)
    {
        string authId = Find(authPlatform)?.AuthId ?? "";
        if (_isLoggedin && !await Ask(platform.DeleteAuthInfoAsync, authPlatform, authId)) return false;
        if (Find(authPlatform) is { } signIn) SignIns.Remove(signIn);
        GrpcMetadata.Save();
        return true;
    }

    /// <summary>Moves a sign-in from another account to this one.</summary>
    public async GameTask<bool> ExchangeAuthInfoAsync(AuthPlatform authPlatform, string authId)
    {
        if (!await Ask(platform.ExchangeAuthInfoAsync, authPlatform, authId)) return false;
        Update(authPlatform, authId);
        return true;
    }

    /// <summary>Replaces the stored sign-ins with the server's list.</summary>
    public async GameTask ValidAuthInfoAsync()
    {
        if (!await CheckState(true)) return;
        var response = await platform.ValidAuthInfoAsync(Seal(new ValidRequest()), GetCallOptions());
        if (!CheckException(response.CommonResponseData)) return;
        SignIns.Clear();
        SignIns.Add(response.ValidPlatformAuthInfos);
        GrpcMetadata.Save();
    }

    internal async GameTask<EnumAuthResult> AddAuthInfoAsync(AuthPlatform authPlatform, string authId)
    {
        if (IsLoggedIn(authPlatform)) return EnumAuthResult.UPDATE;
        if (_isLoggedin && !await Ask(platform.AddAuthInfoAsync, authPlatform, authId)) return EnumAuthResult.FAIL;
        SignIns.Add(new PlatformAuthInfo { AuthPlatform = authPlatform, AuthId = authId });
        GrpcMetadata.Save();
        return EnumAuthResult.ADD;
    }

    async GameTask<EnumAuthResult> UpdateAuthInfoAsync(AuthPlatform authPlatform, string authId)
    {
        if (Find(authPlatform)?.AuthId == authId) return EnumAuthResult.NONE;
        if (_isLoggedin && !await Ask(platform.UpdateAuthInfoAsync, authPlatform, authId)) return EnumAuthResult.FAIL;
        Update(authPlatform, authId);
        return EnumAuthResult.UPDATE;
    }

    async GameTask<bool> Ask(Func<AuthRequest, CallOptions, AsyncUnaryCall<AuthResponse>> call, AuthPlatform authPlatform, string authId)
    {
        if (!await CheckState(true)) return false;
        var signIn = new PlatformAuthInfo { AuthPlatform = authPlatform, AuthId = authId };
        var response = await call(Seal(new AuthRequest { PlatformAuthInfo = signIn }), GetCallOptions());
        return CheckException(response.CommonResponseData);
    }

    static PlatformAuthInfo? Find(AuthPlatform authPlatform) => SignIns.FirstOrDefault(signIn => signIn.AuthPlatform == authPlatform);

    static void Update(AuthPlatform authPlatform, string authId)
    {
        if (Find(authPlatform) is not { } signIn) return;
        signIn.AuthId = authId;
        GrpcMetadata.Save();
    }
}
