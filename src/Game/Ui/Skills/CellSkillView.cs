/*
 * Binds a row to one weapon skill and buys levels for it. Init subscribes UpdateView to the
 * skill's changes, so the row redraws when the data announces one. During a press OnClickLevelUp
 * may run many times; AddLog gathers the cost, and SendLog reports the press as a whole and starts
 * afresh. Init must come first, though SendLog accepts an unbound row.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>A weapon skill's row. Its button buys levels for as long as it is held.</summary>
public sealed class CellSkillView : Component
{
    CellSkillIcon cellIcon = null!;
    Label txtTitle = null!, txtDesc = null!, txtCoolTime = null!;
    PayButton btnSkillLevelUp = null!;

    GrowthSkillView? _parent;
    SkillData? _bindedData;

    /// <summary>The level at the start of the current press, and what the press has spent.</summary>
    int _baseLevel;
    long _cost;

    public SkillData BindedData => _bindedData!;

    public void Init(GrowthSkillView parent, SkillData data)
    {
        // Rows are bound again when the family changes; without this the former skill would go on
        // redrawing the row.
        UnsubscribeAll();
        (_parent, _bindedData) = (parent, data);
        Subscribe(data.OnPropertyChanged, UpdateView);
        ResetLog();
        UpdateView();
        TutorialElement.Mark(Object, data.SpecSkill?.desc == nameof(eSkillDesc.RAPIER_1), eTutorialType.SKILL_LEVELUP, 2, btnSkillLevelUp.Object);
    }

    public void UpdateView()
    {
        var skill = new ShownSkill(BindedData);
        cellIcon.InitCell(skill);
        txtTitle.Text = skill.Name;
        skill.Describe(txtDesc);
        txtCoolTime.TextLocalize("SkillView_CoolTime", skill.CoolSeconds.ToString("0.0"));
        if (skill.IsMaxLevel) btnSkillLevelUp.SetMaxed();
        else btnSkillLevelUp.SetPrice(BindedData.SpecCurSkillLevel!.level_up_item_id_1, BindedData.SpecCurSkillLevel.level_up_item_count_1);
    }

    public void OnClickLevelUp()
    {
        if (BindedData.IsMaxLevel()) return;

        // Read before AddLevel, because afterwards the current level's row would give the next
        // price.
        int cost = BindedData.SpecCurSkillLevel!.level_up_item_count_1;
        // AddLevel runs only if UseMaterials returned true; a refusal by either ends the click
        // without a mastery point or a log entry.
        if (!BindedData.UseMaterials() || !BindedData.AddLevel()) return;

        GrantMasteryPoint(cost);
        AddLog(cost);
        Utils.TweenBounceObject(cellIcon.Object, 1.12f);
        _parent!.OnLevelUp();
    }

    public void OpenDetailView() => new ShownSkill(BindedData).OpenDetail();

    /// <summary>At the end of each press. A press that bought nothing reports nothing, also after a reset has lowered the level.</summary>
    public void SendLog()
    {
        if (_bindedData is null) return;

        if (_cost > 0) LogManager.SKILL_LEVEL_UP(_cost, _bindedData.Id.ToString(), _bindedData.Level, _baseLevel);
        ResetLog();
    }

    public void AddLog(long cost)
    {
        // Runs after the level has risen, hence the 1 taken off. A press from level 5 to 8 sets
        // the base to 5 at its first purchase and keeps it for the other two.
        if (_cost == 0) _baseLevel = BindedData.Level - 1;
        _cost += cost;
    }

    public void ResetLog() => (_baseLevel, _cost) = (BindedData.Level, 0);

    /// <summary>
    /// Runs once per level bought. The cost goes only into the log entry; the dropped amount is
    /// fixed at 1.
    /// </summary>
    void GrantMasteryPoint(int cost)
    {
        int family = BindedData.WeaponType;
        PDManager.Data.Mastery.CheckAndAddMasteryPoint(family);
        var point = ItemSystem.GetMasteryPointByWeaponType(family)!;
        DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, point, 1, btnSkillLevelUp.Object.WorldPosition, _parent!.TrMasteryPointRoot);
        LogManager.SKILL_MASTERY_EARNED(point.id, family.ToString(), point.name_key!, cost);
    }
}
