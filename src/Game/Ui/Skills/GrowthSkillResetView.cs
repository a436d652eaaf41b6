/*
 * Sells a reset of the skills for gems. OnClickReset checks the gems, the used scrolls and a
 * running request, in that order, and then starts ResetSkill. Only when PaidReset.Skills returns
 * true does that raise OnReset, which GrowthSkillView uses to refresh its mastery points, and
 * close the panel.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>Offers to return all used scrolls for a gem price, which the server takes.</summary>
public sealed class GrowthSkillResetView : SubPanel
{
    Label txtScrollToReturn = null!;
    PayButton btnReset = null!;

    /// <summary>
    /// True while a request is pending, so that further clicks start no second one.
    /// </summary>
    bool isRequesting;

    public Callbacks OnReset { get; } = new();

    static int Price => SpecCall.Option(eOption.SKILL_SCROLL_RESET_GEM_AMOUNT);
    static long UsedScrolls => PDManager.Data.Skill.TotalUsedSkillScroll;

    public void Show()
    {
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        txtScrollToReturn.Text = Utils.GetThousandCommaText(UsedScrolls);
        btnReset.SetPrice(eCurrencyType.GEM, Price);
        btnReset.IsBlocked = UsedScrolls == 0;
    }

    public void OnClickReset()
    {
        if (ItemSystem.GetAmount((int)eCurrencyType.GEM) < Price) PopupManager.ShowToast("Currency_Lack_GEM".Localize());
        else if (UsedScrolls == 0) PopupManager.ShowToast("PopupSkillReset_Nothing".Localize());
        else if (!isRequesting) _ = ResetSkill();
    }

    public override void OnClickClose()
    {
        SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.OnClickClose();
    }

    public async GameTask ResetSkill()
    {
        isRequesting = true;
        try
        {
            if (!await PaidReset.Skills()) return;
        }
        finally
        {
            // Also reached when the request is refused or throws; otherwise the button would stay
            // dead.
            isRequesting = false;
        }

        PopupManager.ShowToast("PopupSkillReset_Toast_Reset".Localize());
        OnReset.Raise();
        OnClickClose();
    }
}
