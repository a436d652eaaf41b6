/*
 * Draws a summon record's level, gauge and tooltip. Show can be called again on each change of the
 * record and animates from the state on screen; Clear stops the motion and resets the gauge, so
 * that the next Show starts from nothing.
 */
namespace Thornvale.Game.Ui.Summon;

/// <summary>The summon level and its gauge. Near the next level a tooltip shows the remaining draws.</summary>
public sealed class SummonLevelView : Component
{
    public const decimal TOOLTIP_SHOW_PROGRESS = .9m;

    const string ToolTipTween = "CellSummonView_";
    const float ToolTipSeconds = .4f;

    Label txtSummonLevel = null!, txtToolTip = null!;
    SummonGauge gauge = null!;
    SceneObject goToolTip = null!;

    /// <summary>
    /// One id per component, so that growing and shrinking replace each other and Clear can stop
    /// either.
    /// </summary>
    TweenId ToolTipMotion => new(ToolTipTween, Id);

    public void Clear()
    {
        Tweens.Kill(ToolTipMotion);
        goToolTip.SetActive(false);
        gauge.Clear();
    }

    public void Show(SummonData record)
    {
        long count = record.GetCurSummonCount(), need = record.GetNeedSummonCount(record.Level);
        bool isFull = record.IsMaxCount();
        txtSummonLevel.Text = record.Level.ToString();
        if (isFull) gauge.ShowFull();
        else gauge.Show(count, need);

        // With 20 draws needed the threshold is 18, so the tooltip first appears at 19, with 1
        // missing.
        if (!isFull && count > need * TOOLTIP_SHOW_PROGRESS) ShowToolTip(need - count);
        else if (goToolTip.IsActiveSelf) Scale(Vector3.Zero).OnDone(() => goToolTip.SetActive(false));
    }

    void ShowToolTip(long missing)
    {
        // Only a hidden tooltip starts from zero; one that is still shrinking grows on from its
        // current scale.
        if (!goToolTip.IsActiveSelf) goToolTip.Scale = Vector3.Zero;
        goToolTip.SetActive(true);
        // An exactly filled gauge levels up only with the next draw.
        txtToolTip.TextLocalize("PopupSummon_SummonToolTip", Math.Max(1, missing));
        Scale(Vector3.One);
    }

    Tween Scale(Vector3 to) => Tweens.Vector(goToolTip, goToolTip.Scale, to, ToolTipSeconds, static (on, scale) => on.Scale = scale)
        .Ease(Ease.InOutBack).RealTime().Replaces(ToolTipMotion);
}
