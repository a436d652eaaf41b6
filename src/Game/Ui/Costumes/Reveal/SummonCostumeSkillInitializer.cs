using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Shows a costume's skill: the one given, or else the one that the template names, at level 1.</summary>
public sealed class SummonCostumeSkillInitializer : Component
{
    public int skillId, weaponType;

    Image imgIcon = null!;
    Label txtTitle = null!, txtDesc = null!, txtCoolTime = null!;

    public SkillData BindSkillData => field ??= new SkillData(skillId, weaponType);

    protected override void Enabled()
    {
        if (skillId != 0) Show(new ShownSkill(BindSkillData));
    }

    public void Show(ShownSkill skill)
    {
        imgIcon.Picture = skill.Icon;
        txtTitle.Text = skill.Name;
        skill.Describe(txtDesc);
        txtCoolTime.Text = skill.Active is null ? skill.Usage : "Common_Cooldown".Localize(skill.CoolSeconds);
    }
}
