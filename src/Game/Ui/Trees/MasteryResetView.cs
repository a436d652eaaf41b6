/*
 * Offers a paid reset of the mastery points of one weapon type. Show stores the type before it
 * opens the view, because the points to return, the icon and the request all depend on it.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

public sealed class MasteryResetView : TreeResetView
{
    Image imgPoint = null!;

    int selectedWeaponType = (int)eWeaponType.RAPIER;

    protected override int Price => SpecCall.Option(eOption.MASTERY_RESET_GEM_COST);
    /// <summary>
    /// Counts only the points spent on the selected weapon type.
    /// </summary>
    protected override int PointsToReturn => PDManager.Data.Mastery.GetSpentPoint(selectedWeaponType);
    protected override string DoneText => "MasteryReset_Toast_Reset";

    public void Show(int weaponType)
    {
        selectedWeaponType = weaponType;
        Open();
        UpdateView();
    }

    public override void UpdateView()
    {
        base.UpdateView();
        imgPoint.Picture = PopupMastery.PointIcon(selectedWeaponType);
    }

    protected override GameTask<bool> Request() => PaidReset.Mastery(selectedWeaponType);
}
