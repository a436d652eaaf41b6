/*
 * Holds the display parts of the chapter page: picture texts, entry conditions and rewards. The
 * requirement and reward views store what SetInfo gives them and redraw from it in UpdateView. The
 * requirement view turns a condition row into typed entries, hands one to each slot and combines
 * the slots' answers into its own IsSatisfy.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The picture of one chapter, with its title and summary.</summary>
public sealed class AdventureSeason : Component
{
    Label txtTitle = null!, textDesc = null!, txtSeason = null!;
    int seasonNumber = 0;

    public void UpdateView()
    {
        txtTitle.TextLocalize($"ScenarioDungeon_Title_{seasonNumber}");
        textDesc.TextLocalize($"ScenarioDungeon_Description_{seasonNumber}");
        txtSeason.TextLocalize("ScenarioDungeon_Stage_Title", seasonNumber);
    }

    /// <summary>
    /// The texts are written again at each enabling, so a picture that is switched on by the tab
    /// needs no separate call.
    /// </summary>
    protected override void Enabled() => UpdateView();
}

/// <summary>The entry conditions of a chapter.</summary>
public sealed class AdventureRequirementView : Component
{
    List<AdventureRequirementSlot> listSlot = null!;
    SceneObject goNone = null!;

    SpecStageEnterCondition? _binededData;

    public bool IsSatisfy { get; private set; }

    public void SetInfo(SpecStageEnterCondition? data)
    {
        _binededData = data;
        UpdateView();
    }

    public void UpdateView()
    {
        // Starts true so that a chapter without a condition row counts as satisfied; each shown
        // slot can only turn it false.
        IsSatisfy = true;
        goNone.SetActive(_binededData is null);
        var conditions = _binededData is null ? [] : DungeonSystem.ConditionsOf(_binededData);
        foreach (var (i, slot) in listSlot.Index())
        {
            // The length test comes first because there may be more slots than conditions. With
            // two conditions, slot 2 stops at 2 < 2 and is hidden without reading the array.
            bool isShown = i < conditions.Length && conditions[i].Type != eStageEnterConditionType.NONE;
            slot.Object.SetActive(isShown);
            if (!isShown) continue;
            slot.SetInfo((conditions[i].Type, _binededData!.stage_id, conditions[i].Value));
            IsSatisfy &= slot.IsSatisfy;
        }
    }
}

/// <summary>One entry condition. It is ticked only when all conditions of its stage are met.</summary>
public sealed class AdventureRequirementSlot : Component
{
    Toggle toggle = null!;
    Label txtDesc = null!;

    public bool IsSatisfy { get; private set; }

    public void SetInfo((eStageEnterConditionType Type, int StageId, int Value) data)
    {
        // The check takes only the stage id, so all slots of one stage get the same answer,
        // whatever their own type and value are. Those two affect just the description.
        toggle.IsOn = IsSatisfy = DungeonSystem.CheckDungeonCondition(data.StageId);
        txtDesc.Text = DungeonSystem.GetDungeonConditionDesc(data.Type, data.Value);
    }
}

/// <summary>The first-clear rewards of a chapter.</summary>
public sealed class AdventureRewardView : Component
{
    CellRepeater trRoot = null!;
    CellItemView cellTemplate = null!;

    IReadOnlyList<SpecStageReward> listBinededData = [];

    public void SetInfo(IReadOnlyList<SpecStageReward> listData)
    {
        listBinededData = listData;
        UpdateView();
    }

    public void UpdateView() =>
        trRoot.Show(listBinededData, cellTemplate, static (cell, row) => cell.InitCell(eItemCellViewType.REWARD, new RewardData(row.item_id, row.item_count)));
}
