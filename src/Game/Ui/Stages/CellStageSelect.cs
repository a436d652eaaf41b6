/*
 * Shows one stage of the list with its name, its drops and the button that fits the player's
 * progress. InitCell stores the stage and the callback and draws everything, while UpdateView
 * redraws only what depends on progress, also on enabling and at each stage change. A tap hands
 * the stage's order number to the callback.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Stages;

/// <summary>A stage with its drops, and a button that is current, usable or locked.</summary>
public sealed class CellStageSelect : Component
{
    SceneObject goBgNormal = null!, goBgBest = null!, goNow = null!, goButtonNow = null!, goButtonGo = null!, goButtonNot = null!;
    Label txtStage = null!;
    List<SimpleItemCell> listCell = null!;
    PopupStageSelect.StageSpecBundle? _data;
    Action<int>? _action;

    protected override void Enabled()
    {
        // The battle goes on behind the popup.
        Subscribe(PDManager.Data.Stage.OnStageChanged, UpdateView);
        UpdateView();
    }

    public void InitCell(PopupStageSelect.StageSpecBundle data, Action<int> callback)
    {
        (_data, _action) = (data, callback);
        txtStage.Text = Utils.GetStageText(data.specStage);
        // Cells beyond the number of drops get null and hide themselves.
        foreach (var (index, cell) in listCell.Index()) cell.Show(data.specDrops.ElementAtOrDefault(index));
        UpdateView();
    }

    public void UpdateView()
    {
        // Enabled can run before InitCell has bound a stage.
        if (_data is null) return;

        // With current 10 and best 12, stage 11 gets the Go button and stage 13 the Not button.
        int stage = _data.specStage.stage_order, best = PDManager.Data.Stage.BestStage;
        bool isCurrent = stage == PDManager.Data.Stage.CurStage;
        goNow.SetActive(isCurrent);
        goBgBest.SetActive(!isCurrent && stage == best);
        goBgNormal.SetActive(!isCurrent && stage != best);
        goButtonNow.SetActive(isCurrent);
        goButtonNot.SetActive(stage > best);
        goButtonGo.SetActive(!isCurrent && stage <= best);
    }

    public void OnClickGo() => _action?.Invoke(_data!.specStage.stage_order);
}
