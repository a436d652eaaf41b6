using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Shows the costume skill that its template names, at level 1.</summary>
public sealed class SummonCostumeSkillInitializer : Component
{
    public int skillId, weaponType;

    Image imgIcon = null!;
    Label txtTitle = null!, txtDesc = null!, txtCoolTime = null!;

    public SkillData BindSkillData => field ??= new SkillData(skillId, weaponType);

    protected override void Enabled()
    {
        var skill = new ShownSkill(BindSkillData);
        imgIcon.Picture = skill.Icon;
        txtTitle.Text = skill.Name;
        skill.Describe(txtDesc);
        txtCoolTime.Text = "Common_Cooldown".Localize(skill.CoolSeconds);
    }
}
