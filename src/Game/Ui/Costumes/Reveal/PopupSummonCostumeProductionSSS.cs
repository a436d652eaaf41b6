/*
 * Presents a single top-grade costume with its figure, quote, icons and first skill. The reveal
 * opens it and then calls SetData, which stores the reward and fills the view, so Show itself
 * deals only with sound. Closing it makes the reveal show the same costume, which is how the flow
 * returns there.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Interrupts the reveal to present a top-grade costume that the player did not have.</summary>
[Popup(ePopupType.SUMMON_COSTUME_PRODUCTION_SSS)]
public sealed class PopupSummonCostumeProductionSSS : PopupBase
{
    FigureView spine = null!;
    Label txtCostumeName = null!, txtQuote = null!, txtSkillTitle = null!, txtSkillDesc = null!, txtSkillLevel = null!;
    PassiveSkillLine passiveLine = null!;
    Image skillIcon = null!, imgRarity = null!, imgAttributeType = null!, imgWeaponType = null!;

    RewardData _rewardData = null!;

    public override void Show()
    {
        // The reveal's own sounds end first, so that they do not run on under the top-grade one.
        SoundManager.StopSFX(SFX.sfx_show_costume);
        SoundManager.StopSFX(SFX.sfx_show_costume_2);
        base.Show();
        SoundManager.PlaySFX(SFX.sfx_show_costume_sss);
    }

    public void SetData(RewardData rewardData)
    {
        _rewardData = rewardData;
        UpdateView();
    }

    public void UpdateView()
    {
        var costume = CostumeFigures.Find(_rewardData.Spec.id);
        spine.Dress(costume.Id, Utils.GetHeroTailString());
        txtCostumeName.Text = costume.Name();
        txtQuote.TextLocalize("Costume_Reward_Quote_" + costume.SpecCostume.name_key);
        imgRarity.Picture = ResourceManager.GetGradeResource(costume.SpecItem);
        imgAttributeType.Picture = costume.AttributeIcon();
        imgWeaponType.Picture = costume.WeaponIcon();

        var skills = ShownSkill.Of(costume);
        passiveLine.Show(skills);
        // The costume needs at least one skill; the first fills the panel, while passiveLine gets
        // them all.
        var skill = skills[0];
        txtSkillTitle.Text = skill.Name;
        skill.Describe(txtSkillDesc);
        txtSkillLevel.Write(skill.Level);
        skillIcon.Picture = skill.Icon;
    }

    public override void OnClickClose()
    {
        SoundManager.StopSFX(SFX.sfx_show_costume_sss);
        // A reveal that is done may have stepped past its last costume, where ShowCostume would
        // read outside the list. This happens before the base call, so the costume is set up
        // before this popup closes.
        if (PopupManager.GetOpened<PopupSummonCostumeProduction>() is { IsDone: false } reveal) reveal.ShowCostume();
        base.OnClickClose();
    }
}
