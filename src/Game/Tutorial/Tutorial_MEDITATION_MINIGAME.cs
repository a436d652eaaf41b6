namespace Thornvale.Game.Tutorial;

/// <summary>The state that the meditation board reads. The steps of this tutorial are not written yet.</summary>
public sealed partial class Tutorial_MEDITATION_MINIGAME
{
    static Tutorial_MEDITATION_MINIGAME() => StaticState.ResetBy(static () => IsProgressing = false);

    /// <summary>The board indices that a chain must hold while the tutorial plays.</summary>
    public static IReadOnlyList<int> RequiredCells { get; } = [2, 9, 16];

    public static bool IsProgressing { get; set; }
}
