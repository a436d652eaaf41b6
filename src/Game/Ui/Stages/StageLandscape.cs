namespace Thornvale.Game.Ui.Stages;

/// <summary>The landscape of a stage's region, drawn in front of one of the chapter skies.</summary>
public static class StageLandscape
{
    /// <summary>Chapters cycle through this many skies.</summary>
    public const int Skies = 5;

    public static Picture PictureOf(SpecStage stage) => Loop.Current.Rendering.Pictures.Get($"stages/land_{stage.Region}");
}
