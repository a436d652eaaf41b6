/*
 * Ties the guardian portraits to their detail views. Show binds the portraits to the player's
 * records and opens on one guardian; a portrait tap or SelectTab leads to UpdateInfo, which
 * activates the matching view and enlarges the matching portrait. The bless and odds panels belong
 * to this popup, and the views inside it ask for them.
 */
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guardians;

/// <summary>The popup for awakening, equipping, levelling and blessing guardians.</summary>
[Popup(ePopupType.GUARDIAN_GROWTH)]
public sealed class PopupGuardianGrowth : PopupBase
{
    List<CellGuardianView> listCellGuardian = null!;
    List<GuardianInfoView> listInfoView = null!;
    GuardianBlessView blessView = null!;
    GuardianBlessProbView blessProbView = null!;

    public override void Show()
    {
        base.Show();
        // Both panels start hidden, so one left open earlier does not cover the new showing.
        blessView.Object.SetActive(false);
        blessProbView.Object.SetActive(false);
        InitData();
        // Must follow InitData, which binds the first cell that serves when no guardian is
        // equipped.
        UpdateInfo(PDManager.Data.Guardian.EquippedGuardian ?? listCellGuardian[0].BindedData!);
    }

    /// <summary>Runs at every showing, because a theme or account change replaces the records.</summary>
    public void InitData()
    {
        foreach (var cell in listCellGuardian)
        {
            // Throws if the player has no record of the cell's type, so each type needs one,
            // locked or not.
            var data = PDManager.Data.Guardian.DicItems.Values.First(guardian => guardian.Type == cell.GuardianType);
            // The action captures this record, so it goes stale with the record and has to be
            // rebuilt along with the binding.
            cell.InitCell(data, () => UpdateInfo(data));
        }
    }

    public void SelectTab(int idx)
    {
        InitData();
        UpdateInfo(listCellGuardian[idx].BindedData!);
    }

    public GuardianData UpdateInfo(GuardianData data)
    {
        foreach (var view in listInfoView)
        {
            view.Object.SetActive(view.guardianType == data.Type);
            // Only the matching view is initialized; the others stay inactive with whatever they
            // held before.
            if (view.guardianType == data.Type) view.Init(this, data);
        }
        foreach (var cell in listCellGuardian) cell.SetSelected(cell.GuardianType == data.Type);
        return data;
    }

    public void ShowBlessView(GuardianData data) => blessView.Show(data);

    public void ShowBlessProbView() => blessProbView.Show();

    public override void OnClickClose()
    {
        SoundManager.PlayClick();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.IDLE_EFFECIENCY, false);
        base.OnClickClose();
    }
}
