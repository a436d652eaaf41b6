/*
 * Draws one row of the tower list, either a floor or an empty spacer, and reports clicks on
 * floors. SetData binds a floor and picks its look from the player's record; SetNone clears the
 * binding, which also makes clicks do nothing.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A row of the tower list: a cleared, current or later floor, or a spacer above the top floor.</summary>
public sealed class CellTrialTowerLevel : Component
{
    SceneObject goClear = null!, goNow = null!, goBefore = null!, goNone = null!, goRoof = null!;
    Label txtClearFloor = null!, txtNowFloor = null!, txtBeforeFloor = null!;
    CellItemView cellItemNow = null!, cellItemBefore = null!;

    Action<SpecStage>? _func;

    /// <summary>Null for a spacer.</summary>
    public SpecStage? BindedSpec { get; private set; }

    public void SetData(SpecStage spec, Action<SpecStage> func)
    {
        (BindedSpec, _func) = (spec, func);
        UpdateView();
    }

    public void SetNone(bool isRoof)
    {
        BindedSpec = null;
        ShowOnly(goNone);
        // ShowOnly does not touch the roof, so each spacer sets it on or off itself.
        goRoof.SetActive(isRoof);
    }

    public void UpdateView()
    {
        // Needs a bound floor, so it must not be called on a spacer.
        int floor = BindedSpec!.stage_order;
        // With CurStage 5, floor 4 is cleared, 5 is current and 6 is later. On a top floor of 100
        // with both CurStage and HighestClearStage at 100, the second test marks it cleared rather
        // than current.
        var tower = PDManager.Data.Dungeon.GetDungeon(eDungeonType.TRIAL_TOWER);

        // The record stays on the top floor when that is cleared.
        var (group, number, reward) = tower.CurStage > floor || tower.HighestClearStage >= floor ? (goClear, txtClearFloor, null)
            : tower.CurStage == floor ? (goNow, txtNowFloor, cellItemNow)
            : (goBefore, txtBeforeFloor, cellItemBefore);
        ShowOnly(group);
        number.Write(floor);
        // A cleared floor has no reward cell, so the reward is null and this is skipped.
        reward?.InitCell(eItemCellViewType.REWARD, GetRewardData());
    }

    public RewardData GetRewardData()
    {
        // Only the first row of the reward group is shown; an empty group would throw.
        var row = SpecCall.GetStageReward(BindedSpec!.reward_group_id)[0];
        return new RewardData(row.item_id, row.item_count);
    }

    public void OnClicked()
    {
        if (BindedSpec is { } floor) _func?.Invoke(floor);
    }

    void ShowOnly(SceneObject shown)
    {
        foreach (var group in (ReadOnlySpan<SceneObject>)[goClear, goNow, goBefore, goNone]) group.SetActive(group == shown);
    }
}
