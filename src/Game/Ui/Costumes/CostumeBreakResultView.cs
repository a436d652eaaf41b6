/*
 * Replays the opening of the result panel and fills it with a costume's two break levels. The new
 * level is read from the player's data, so the break must have been applied before Show is called,
 * and the caller passes just the old one. The skill block is hidden for a costume without skills.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Announces a costume's higher break level, with its skills before and after.</summary>
public sealed class CostumeBreakResultView : Component
{
    FigureView skeleton = null!;
    Label txtCostumeName = null!, txtPrevBreakLevel = null!, txtCurrBreakLevel = null!, txtSkillPrevDesc = null!, txtSkillCurrDesc = null!;
    SceneObject goSkill = null!;
    PassiveSkillLine passivePrev = null!, passiveCurr = null!;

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

        var skills = ShownSkill.Of(costume);
        goSkill.SetActive(skills.Count > 0);
        if (skills.Count == 0) return;

        // This list matches skills entry for entry, so before[0] exists here. Both passive lines
        // hide themselves when there is no second skill.
        var before = skills.ConvertAll(skill => skill.At(prevLevel));
        before[0].Describe(txtSkillPrevDesc);
        passivePrev.Show(before);
        skills[0].Describe(txtSkillCurrDesc);
        passiveCurr.Show(skills);
    }

    public void OnClickClose() => Object.GetInParents<PopupBase>()!.OnClickClose();

    public void Hide() => Get<Animator>()!.Fire("Close");
}
