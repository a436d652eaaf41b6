/*
 * Lists the skills of the selected weapon family with its title, mastery points, icon and red dot.
 * Init and the tab clicks meet in SelectTab, which stores the family and lets UpdateView bind the
 * cells and redraw the rest. A cell calls back through OnLevelUp after a purchase.
 */
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>The growth page's view of one weapon family's skills.</summary>
public sealed class GrowthSkillView : Component
{
    /// <summary>
    /// Indexed by the family's value minus 1: value 1 gives Rapier, value 6 gives Shan. A further
    /// family needs its entry at the matching place.
    /// </summary>
    static readonly string[] MasteryIcons = ["Rapier", "Hammer", "Gatling", "Spear", "Crossbow", "Shan"];

    CellRepeater trCellRoot = null!;
    CellSkillView cellSkill = null!;
    List<SkillTypeButton> listSkillTypeButton = null!;
    GrowthSkillResetView skillResetView = null!;
    UCTabGroup tabgroupCategoty = null!;
    SceneObject trMasteryPointRoot = null!;
    Image imgMasteryIcon = null!;
    RedDotUI goMasteryReddot = null!;
    Label txtCategoryTitle = null!, txtMasteryPoint = null!;

    eWeaponType selectedType = eWeaponType.RAPIER;

    public SceneObject TrMasteryPointRoot => trMasteryPointRoot;

    public void Init() => SelectTab((int)selectedType);

    public void SelectTab(int type)
    {
        selectedType = (eWeaponType)type;
        // Tabs count from 0 and families from 1. SelectCategory does the reverse, so tab 2 becomes
        // family 3 and selects tab 2 here.
        tabgroupCategoty.SelectTab(type - 1);
        UpdateView();
    }

    public void SelectCategory(int idx) => SelectTab(idx + 1);

    public void UpdateView()
    {
        trCellRoot.Show(PDManager.Data.Skill.GetSkillsByWeaponType((int)selectedType), cellSkill, (cell, skill) => cell.Init(this, skill));
        foreach (var button in listSkillTypeButton) button.UpdateView();
        txtCategoryTitle.TextLocalize("Weapon_Type_" + selectedType.ToEnumString());
        UpdateMasteryReddot();
        UpdateMaseteryPoint();
        UpdateMasteryIcon();
    }

    /// <summary>The cells follow their skills and the scrolls by themselves; binding them again would end a held press.</summary>
    public void OnLevelUp() => UpdateMaseteryPoint();

    public void UpdateMaseteryPoint() => txtMasteryPoint.Write(PDManager.Data.Mastery.GetPoint((int)selectedType));

    /// <summary>
    /// The key contains the family, so the dot must be given a new key whenever the selection
    /// changes.
    /// </summary>
    public void UpdateMasteryReddot() => goMasteryReddot.SetKey($"GROWTH/SKILL/{selectedType.ToEnumString()}/MASTERY");

    public void UpdateMasteryIcon() => imgMasteryIcon.Picture =
        ResourceManager.GetBundle(eSpriteBundle.WEAPON_SKILL_NORMAL_ICON).GetSprite($"UI_Skill_{MasteryIcons[(int)selectedType - 1]}_A_Small");

    public void CloseAllSubPopup() => skillResetView.Object.SetActive(false);

    public void OnClickResetSkill() => skillResetView.Show();

    public void OnClickMastery() => PopupManager.Show<PopupMastery>()?.SetType((int)selectedType);

    protected override void Enabled()
    {
        Subscribe(PDManager.Data.Mastery.OnPointChanged, UpdateMaseteryPoint);
        Subscribe(skillResetView.OnReset, UpdateMaseteryPoint);
        // A full redraw is needed here, as the cells hold their names and descriptions as finished
        // text.
        Subscribe(LanguageManager.OnLanguageChanged, UpdateView);
    }
}
