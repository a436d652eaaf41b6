using Grpc.Core;
using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Thornvale.Game.Net;

/// <summary>The server's verdict on this client version.</summary>
public readonly record struct CheckVersionResult(bool IsUnderMaintenance, CheckVersionResponse.Types.UpdateStatus CheckUpdateStatus, long Timestamp);

/// <content>The version check, and the download of the game data and texts of the current versions.</content>
public sealed partial class GrpcManager : ISpecSource
{
    readonly Dictionary<string, string> _configParams = [];
    int? _specVersion, _localizationVersion;

    delegate AsyncUnaryCall<SpecDataResponse> DelegateServiceAsync(SpecDataRequest request, CallOptions options);

    /// <summary>Whether a version check has succeeded in this run.</summary>
    public bool KnowsVersions => _specVersion is not null;

    public int SpecVersion => _specVersion ?? 0;

    public int LocalizationVersion => _localizationVersion ?? 0;

    /// <summary>The server's configuration, as of the last successful check.</summary>
    public IReadOnlyDictionary<string, string> ConfigParams => _configParams;

    /// <summary>A refused check keeps the previous versions and configuration, and lets the game continue.</summary>
    public async GameTask<CheckVersionResult> CheckVersionAsync()
    {
        await CheckState(false);
        var param = GrpcMetadata.CommonRequestParam!;
        var request = new CheckVersionRequest { Uid = param.Uid, Store = param.Store, ClientVersion = BundleVersion };
        var response = await platform.CheckVersionAsync(request, GetCallOptions());
        var header = response.CommonResponseData;
        if (!CheckException(header)) return new(false, CheckVersionResponse.Types.UpdateStatus.Needless, (uint)header.Timestamp);

        _specVersion = response.SpecVersion;
        _localizationVersion = response.LocalizationVersion;
        _configParams.Clear();
        foreach (var (key, value) in response.ConfigParams) _configParams[key] = value;
        return new(response.IsUnderMaintenance, response.RequireUpdate, (uint)header.Timestamp);
    }

    public Task<string?> GetSpecDataAsync() => GetDataAsync((request, options) => platform.GetSpecDataAsync(request, options), _specVersion);

    public Task<string?> GetLocalizationDataAsync() =>
        GetDataAsync((request, options) => platform.GetLocalizationDataAsync(request, options), _localizationVersion);

    /// <summary>Null when the server refuses.</summary>
    [PublicAPI]
    public async Task<T?> GetSpecDataAsync<T>() where T : class => Read<T>(await GetSpecDataAsync());

    /// <inheritdoc cref="GetSpecDataAsync{T}"/>
    [PublicAPI]
    public async Task<T?> GetLocalizationDataAsync<T>() where T : class => Read<T>(await GetLocalizationDataAsync());

    static T? Read<T>(string? json) where T : class => json is null ? null : JsonConvert.DeserializeObject<T>(json);

    async Task<string?> GetDataAsync(DelegateServiceAsync serviceAsync, int? version)
    {
        if (version is not { } wanted)
            // "No version is known yet. Call CheckVersionAsync first."
            throw new InvalidOperationException("_specVersion이나 _localizationVersion이 null입니다. CheckVersionAsync를 먼저 실행해주세요.");

        await CheckState(false);
        var response = await serviceAsync(Seal(new SpecDataRequest { RequireVersion = wanted }), GetCallOptions());
        return CheckException(response.CommonResponseData) ? StringCompressionHelper.Decompress(response.Data) : null;
    }
}
