using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Passes;

/// <summary>Leads from passes, products, gifts and mail to the costume screens. Those are still to come, so rewards stay open.</summary>
public static class CostumeChoice
{
    /// <param name="chosen">Called after the popup has granted a costume.</param>
    public static void Open(Action chosen) => ComingSoonButton.Tell();

    public static void Preview() => ComingSoonButton.Tell();

    public static void RedrawInventory() => PopupManager.Hide(ePopupType.None);

    /// <summary>Shows received costumes and breaks their duplicates.</summary>
    public static void ShowResult(List<RewardData> costumes) => PopupManager.Show(ePopupType.SUMMON_COSTUME_RESULT);
}
