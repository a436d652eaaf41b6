/*
 * Gives the shared reset panel the trait tree's gem price, refund and server request, and draws
 * the figures each time it opens.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

public sealed class TraitResetView : TreeResetView
{
    protected override int Price => SpecCall.Option(eOption.TRAIT_RESET_GEM_COST);
    protected override int PointsToReturn => PDManager.Data.Trait.GetSpentPoint();
    protected override string DoneText => "PopupTraitReset_Toast_Reset";

    public void Show()
    {
        Open();
        UpdateView();
    }

    public override void OnClickReset()
    {
        // The base does not await the reset, so the click sounds whether a request starts or a
        // toast refuses.
        base.OnClickReset();
        SoundManager.PlayClick();
    }

    public override void OnClickClose()
    {
        SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.OnClickClose();
    }

    protected override GameTask<bool> Request() => PaidReset.Traits();
}
