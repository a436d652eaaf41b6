namespace Thornvale.Game.Ui.Stages;

/// <summary>The landscape of a stage's region, drawn in front of one of the chapter skies.</summary>
public static class StageLandscape
{
    /// <summary>Chapters cycle through this many skies.</summary>
    public const int Skies = 5;

    public static Picture PictureOf(SpecStage stage) => Loop.Current.Rendering.Pictures.Get($"stages/land_{stage.Region}");

    /// <summary>The sky at the time of day that the stage's name tells.</summary>
    public static Picture SkyOf(SpecStage stage)
    {
        int number = stage.bg_resource!.Split('_')[1] switch { "Dawn" => 1, "Sunset" => 4, "Dusk" => 5, _ => 2 };
        return Loop.Current.Rendering.Pictures.Get($"stages/sky_{number}");
    }
}
