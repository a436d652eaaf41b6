using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Ui.Passes;

/// <summary>Opens the costume screens for passes, products, gifts and mail.</summary>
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

    public static void RedrawInventory() => PopupManager.GetOpened<PopupCostume>()?.UpdateView();

    /// <summary>Shows received costumes and breaks their duplicates.</summary>
    public static void ShowResult(List<RewardData> costumes) => PopupManager.Show<PopupSummonCostumeResult>()?.AutoBreakAndSetBreakDic(costumes, false);
}
