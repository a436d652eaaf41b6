/*
 * Shows the skills that ShownSkill.Of yields for a costume: the first fills the main panel and the
 * second goes to the passive line. SetInfo gathers them and UpdateView draws from that list,
 * hiding the whole panel when it is empty, as it is before the first SetInfo.
 */
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>A costume's own skills, and whether they are in effect.</summary>
public sealed class HeroCostumExclusiveSkillView : Component
{
    List<SceneObject> listGoSkillInfo = null!;
    List<Image> listImgSkillIcon = null!, listImgWeaponType = null!;
    Label txtSkillName = null!, txtSkillDesc = null!;
    Label? txtBreakLevel = null, txtCooltime = null;
    PassiveSkillLine passiveLine = null!;

    ItemDataCostume _binededData = null!;
    List<ShownSkill> skills = [];

    public void SetInfo(ItemDataCostume costume)
    {
        _binededData = costume;
        skills = ShownSkill.Of(costume);
        UpdateView();
    }

    public void UpdateView()
    {
        Object.SetActive(skills.Count > 0);
        if (skills.Count == 0) return;

        UpdateCurrType();
        txtSkillName.Text = skills[0].Name;
        skills[0].Describe(txtSkillDesc);
        txtBreakLevel?.Write(_binededData.BreakLevel);
        txtCooltime?.Text = skills[0].Usage;
        passiveLine.Show(skills);
    }

    public void UpdateCurrType()
    {
        bool isInEffect = _binededData.IsInEffect();
        // Index 0 is the look for a costume in effect and 1 the look for one that is not.
        int state = isInEffect ? 0 : 1;
        listGoSkillInfo.ShowOnly(state);
        foreach (var icon in listImgSkillIcon) icon.Picture = skills[0].Icon;
        // A template may have fewer weapon images than states; a missing one is skipped.
        listImgWeaponType.ElementAtOrDefault(state)?.Picture = _binededData.WeaponIcon(isInEffect);
    }

    public void OnClickDetail() => skills[0].OpenDetail();

    /// <summary>
    /// Needs a second skill, the same condition under which PassiveSkillLine shows itself.
    /// </summary>
    public void OnClickPassive() => skills[1].OpenDetail();
}
