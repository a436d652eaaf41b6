namespace Thornvale.Game.Ui.Costumes;

/// <summary>Opens the choice of a costume for a reward that lets the player pick one.</summary>
public static class CostumeChoice
{
    /// <param name="chosen">Called after the popup has granted a costume.</param>
    public static void Open(Action chosen)
    {
        if (PopupManager.Show<PopupCostumeSelect>() is not { } popup) return;
        popup.SetViewMode(false);
        popup.OnSelectComplete = chosen;
    }

    public static void Preview() => PopupManager.Show<PopupCostumeSelect>()?.SetViewMode(true);
}
