namespace Thornvale.Game.Ui.Stages;

/// <summary>The landscape of a stage's region, drawn in front of one of the chapter skies.</summary>
public static class StageLandscape
{
    /// <summary>Chapters cycle through this many skies.</summary>
    public const int Skies = 5;

    /// <summary>From 1. Every background of a main stage ends in the number of its region, as in "BG_Dusk_3".</summary>
    public static int RegionOf(SpecStage stage) => int.Parse(stage.bg_resource.AsSpan(stage.bg_resource!.LastIndexOf('_') + 1));

    public static Picture PictureOf(SpecStage stage) => Loop.Current.Rendering.Pictures.Get($"stages/land_{RegionOf(stage)}");
}
