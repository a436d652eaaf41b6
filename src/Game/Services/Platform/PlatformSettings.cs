using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Game.Services;

/// <summary>The ids and keys of the platform's services. The desktop forms of the services need none of them.</summary>
public sealed class PlatformSettings
{
    static PlatformSettings() => StaticState.ResetBy(static () => Current = null);

    [AllowNull]
    public static PlatformSettings Current
    {
        get => field ??= Settings.Load<PlatformSettings>("Platform") ?? new PlatformSettings();
        set;
    }

    public string PushAppId { get; init; } = "";
    public string AdSdkKey { get; init; } = "";
    public string RewardedAdUnitId { get; init; } = "";
    public string SupportPlatformId { get; init; } = "";
    public string SupportDomain { get; init; } = "";
    public string WebClientId { get; init; } = "";
    public CommunityBoardSetting CommunityBoard { get; init; } = new();
    public AttributionSetting Attribution { get; init; } = new();
    public AttributionSetting AttributionForOneStore { get; init; } = new();
    public List<AttributionEventItem> AttributionEvents { get; init; } = [];
}

public sealed class CommunityBoardSetting
{
    public string LoungeID = "", ClientID = "", ClientSecret = "";
}

public sealed class AttributionSetting
{
    public string AppToken = "";

    /// <summary>The token of the revenue event.</summary>
    public string Revenue = "";

    /// <summary>The application secret: its id and its four parts.</summary>
    public int SecretId, Info1, Info2, Info3, Info4;
}

/// <summary>Maps one of the game's event keys to the service's tokens.</summary>
public sealed record AttributionEventItem(string Key, string Value, string ValueForOneStore = "");
