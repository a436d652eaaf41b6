using System.Diagnostics.CodeAnalysis;
using Thornvale.Game.Ui.Summon;

namespace Thornvale.Game.Common;

/// <summary>Pages of the web around the game. What has no address is not available, and its buttons should hide.</summary>
public sealed class Links
{
    public string Store { get; init; } = "";
    public string Community { get; init; } = "";
    public string SocialPageTaiwan { get; init; } = "";

    /// <summary>What summons can give, by kind.</summary>
    public Dictionary<eProbLinkType, string> Probabilities { get; init; } = [];

    static Links() => StaticState.ResetBy(static () => Instance = null);

    [AllowNull]
    public static Links Instance
    {
        get => field ??= Settings.Load<Links>(nameof(Links)) ?? new Links();
        set;
    }
}
