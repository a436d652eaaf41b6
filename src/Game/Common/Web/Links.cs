using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Game.Common;

/// <summary>The game's web links. An empty address means that the link is unavailable and its button is hidden.</summary>
public sealed class Links
{
    public string Store { get; init; } = "";
    public string Community { get; init; } = "";
    public string SocialPageTaiwan { get; init; } = "";

    /// <summary>The pages that list the odds of each summon.</summary>
    public Dictionary<eProbLinkType, string> Probabilities { get; init; } = [];

    static Links() => StaticState.ResetBy(static () => Instance = null);

    [AllowNull]
    public static Links Instance
    {
        get => field ??= Settings.Load<Links>(nameof(Links)) ?? new Links();
        set;
    }
}
