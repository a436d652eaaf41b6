using Thornvale.Game.Analytics;
using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Trees;

public sealed class TraitResetView : TreeResetView
{
    protected override eResetStatus Kind => eResetStatus.Trait;
    protected override int Price => SpecCall.Option(eOption.TRAIT_RESET_GEM_COST);
    protected override int PointsToReturn => PDManager.Data.Trait.GetSpentPoint();

    public void Show()
    {
        Open();
        UpdateView();
    }

    public override void OnClickReset()
    {
        base.OnClickReset();
        SoundManager.PlayClick();
    }

    public override void OnClickClose()
    {
        SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.OnClickClose();
    }

    protected override eUserData Forget()
    {
        var trait = PDManager.Data.Trait;
        LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, Price, "trait", "trait_reset");
        trait.ResetCount++;
        trait.ResetTrait();
        LogManager.TRAIT_RESET(trait.Point);
        PopupManager.ShowToast("PopupTraitReset_Toast_Reset".Localize());
        return eUserData.Trait;
    }
}
