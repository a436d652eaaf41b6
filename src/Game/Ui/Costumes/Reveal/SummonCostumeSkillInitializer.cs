/*
 * Fills a skill panel from the first skill of a list, which must not be empty, and hands the whole
 * list to the passive line.
 */
using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>Shows a costume's skills: those given, or else the one that the template names, at level 1.</summary>
public sealed class SummonCostumeSkillInitializer : Component
{
    public int skillId, weaponType;

    Image imgIcon = null!;
    Label txtTitle = null!, txtDesc = null!, txtCoolTime = null!;
    PassiveSkillLine passiveLine = null!;

    /// <summary>
    /// Built on first use and then kept, so later changes to skillId or weaponType have no effect
    /// on it.
    /// </summary>
    public SkillData BindSkillData => field ??= new SkillData(skillId, weaponType);

    protected override void Enabled()
    {
        // With 0 the panel waits for a caller to use Show.
        if (skillId != 0) Show([new ShownSkill(BindSkillData)]);
    }

    public void Show(IReadOnlyList<ShownSkill> skills)
    {
        passiveLine.Show(skills);
        var skill = skills[0];
        imgIcon.Picture = skill.Icon;
        txtTitle.Text = skill.Name;
        skill.Describe(txtDesc);
        txtCoolTime.Text = skill.IsActive ? "Common_Cooldown".Localize(skill.CoolSeconds) : skill.Usage;
    }
}
