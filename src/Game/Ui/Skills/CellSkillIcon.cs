/*
 * Draws a skill's icon and level from a ShownSkill, which hides whether the skill is active or
 * passive. The InitCell overloads all end in the one that stores the value and redraws.
 */
namespace Thornvale.Game.Ui.Skills;

/// <summary>A skill's icon with its level.</summary>
public sealed class CellSkillIcon : Component
{
    Image imgIcon = null!;
    SceneObject goLevel = null!, goLevelMax = null!;
    Label txtLevel = null!, txtLevelMax = null!;
    ShownSkill skill;

    public void InitCell(SkillData data) => InitCell(new ShownSkill(data));

    public void InitCell(PassiveSkillData data) => InitCell(new ShownSkill(data));

    public void InitCell(ShownSkill shown)
    {
        skill = shown;
        UpdateView();
    }

    /// <summary>
    /// Needs an earlier InitCell, since a default ShownSkill holds no skill to read.
    /// </summary>
    public void UpdateView()
    {
        SetLevelMaxState(IsMaxLevel());
        imgIcon.Picture = GetIcon();
        (IsMaxLevel() ? txtLevelMax : txtLevel).Write(GetLevel());
    }

    public bool IsMaxLevel() => skill.IsMaxLevel;

    public Picture GetIcon() => skill.Icon;

    public int GetLevel() => skill.Level;

    public void SetLevelMaxState(bool isMax)
    {
        goLevel.SetActive(!isMax);
        goLevelMax.SetActive(isMax);
    }
}
