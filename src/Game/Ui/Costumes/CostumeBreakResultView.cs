using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Announces a costume's higher break level, with its skill before and after.</summary>
public sealed class CostumeBreakResultView : Component
{
    FigureView skeleton = null!;
    Label txtCostumeName = null!, txtPrevBreakLevel = null!, txtCurrBreakLevel = null!, txtSkillPrevDesc = null!, txtSkillCurrDesc = null!;
    SceneObject goSkill = null!;

    public void Show(int costumeID, int prevLevel)
    {
        SoundManager.PlaySFX(SFX.sfx_reward);
        // Off and on again restarts the animator's "Open" and the effects.
        Object.SetActive(false);
        Object.SetActive(true);

        var costume = CostumeFigures.Find(costumeID);
        txtCostumeName.Text = costume.Name();
        txtPrevBreakLevel.Write(prevLevel);
        txtCurrBreakLevel.Write(costume.BreakLevel);
        skeleton.Dress(costumeID, Utils.GetHeroTailString());

        var skill = ShownSkill.Of(costume);
        goSkill.SetActive(skill.Exists);
        if (!skill.Exists) return;

        skill.At(prevLevel).Describe(txtSkillPrevDesc);
        skill.Describe(txtSkillCurrDesc);
    }

    public void OnClickClose() => Object.GetInParents<PopupBase>()!.OnClickClose();

    public void Hide() => Get<Animator>()!.Fire("Close");
}
