using Thornvale.Game.Analytics;
using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Trees;

public sealed class MasteryResetView : TreeResetView
{
    Image imgPoint = null!;

    int selectedWeaponType = (int)eWeaponType.RAPIER;

    protected override eResetStatus Kind => eResetStatus.Mastery;
    protected override int Price => SpecCall.Option(eOption.MASTERY_RESET_GEM_COST);
    protected override int PointsToReturn => PDManager.Data.Mastery.GetSpentPoint(selectedWeaponType);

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

    protected override eUserData Forget()
    {
        var mastery = PDManager.Data.Mastery;
        LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, Price, "Mastery", "Mastery_reset");
        mastery.SoftResetMastery(selectedWeaponType);
        mastery.ResetCount++;
        PopupManager.ShowToast("MasteryReset_Toast_Reset".Localize());
        return eUserData.Mastery;
    }
}
