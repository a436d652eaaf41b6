/*
 * Fills a list with one slot per level, for an active or a passive skill. Each Init wraps its data
 * for the header and hands InitView the number of levels and the way to bind a slot. The slot then
 * works out the effect at its level and marks the level reached.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>Lists what every level of a skill gives, scrolled to the level reached.</summary>
[Popup(ePopupType.SKILL_DETAIL)]
public sealed class PopupSkillDetail : PopupBase
{
    CellList scrollRect = null!;
    CellSkillDetailSlot cellSlot = null!;
    CellSkillIcon cellIcon = null!;
    Label txtTitle = null!, txtDesc = null!;

    /// <summary>
    /// The number of rows serves as the highest level, so the rows must be numbered from 1 without
    /// gaps; a slot fails if its level has no row.
    /// </summary>
    public void Init(SkillData activeData) =>
        InitView(new ShownSkill(activeData), SpecCall.GetSkillLevel(activeData.Id).Count, (slot, level) => slot.Init(activeData, level));

    public void Init(PassiveSkillData passiveData) =>
        InitView(new ShownSkill(passiveData), passiveData.GetMaxLevel(), (slot, level) => slot.Init(passiveData, level));

    /// <summary>This popup plays its closing sound after the animation; the template turns off the usual one.</summary>
    protected override void HideComplete()
    {
        base.HideComplete();
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }

    void InitView(ShownSkill skill, int levels, Action<CellSkillDetailSlot, int> bind)
    {
        txtTitle.Text = skill.Name;
        skill.Describe(txtDesc);
        cellIcon.InitCell(skill);
        scrollRect.Show([.. Enumerable.Range(1, levels)], cellSlot, bind);
        // Level 1 maps to 0 and the last level to the full ScrollSize; level 4 of 10 gives 3/9, a
        // third of the way. A single level is left out, as it would divide by zero.
        if (levels > 1 && skill.Level <= levels) scrollRect.Position = scrollRect.ScrollSize * (skill.Level - 1) / (levels - 1);
    }
}

/// <summary>One level in the skill detail popup.</summary>
public sealed class CellSkillDetailSlot : Component
{
    SceneObject goCurrent = null!;
    Label txtLevel = null!, txtEffect = null!;

    public void Init(SkillData data, int level)
    {
        var rows = SpecCall.GetSkillLevel(data.Id);
        var kind = rows.First(row => row.level == level).add_key;
        // Adds up only the rows of this level's own kind. If levels 1 to 3 add 5 of A, 10 of B and
        // 5 of A, level 3 shows 10 of A.
        double sum = rows.Where(row => row.level <= level && row.add_key == kind).Sum(static row => (double)row.add_value);
        Draw(level, data.Level, ("SkillLevelEffect_" + kind.ToEnumString()).Localize(SkillLevelEffect.GetValueForDisplay(kind, sum)));
    }

    public void Init(PassiveSkillData data, int level) =>
        Draw(level, data.Level, data.SpecSkill!.effect_key.Describe(data.GetSkillValueForSomeLevel(level)));

    void Draw(int level, int reached, string effect)
    {
        goCurrent.SetActive(level == reached);
        txtLevel.Text = "Common_Level".Localize(level);
        txtEffect.Text = effect;
    }
}
