using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>A costume's own skill, and whether it is in effect.</summary>
public sealed class HeroCostumExclusiveSkillView : Component
{
    List<SceneObject> listGoSkillInfo = null!;
    List<Image> listImgSkillIcon = null!, listImgWeaponType = null!;
    Label txtSkillName = null!, txtSkillDesc = null!;
    Label? txtBreakLevel = null, txtCooltime = null;

    ItemDataCostume _binededData = null!;

    ShownSkill Skill => ShownSkill.Of(_binededData);

    public void SetInfo(ItemDataCostume costume)
    {
        _binededData = costume;
        UpdateView();
    }

    public void UpdateView()
    {
        Object.SetActive(Skill.Exists);
        if (!Skill.Exists) return;

        UpdateCurrType();
        txtSkillName.Text = Skill.Name;
        Skill.Describe(txtSkillDesc);
        txtBreakLevel?.Write(_binededData.BreakLevel);
        txtCooltime?.Text = Skill.Usage;
    }

    public void UpdateCurrType()
    {
        bool isInEffect = _binededData.IsInEffect();
        int state = isInEffect ? 0 : 1;
        listGoSkillInfo.ShowOnly(state);
        foreach (var icon in listImgSkillIcon) icon.Picture = Skill.Icon;
        listImgWeaponType.ElementAtOrDefault(state)?.Picture = _binededData.WeaponIcon(isInEffect);
    }

    public void OnClickDetail() => Skill.OpenDetail();
}
