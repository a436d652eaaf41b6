namespace Thornvale.Game.Ui.Summon;

/// <summary>A banner's level and the way to the next one. Shortly before that a balloon counts what is missing.</summary>
public sealed class SummonLevelView : Component
{
    public const decimal TOOLTIP_SHOW_PROGRESS = .9m;

    const string BalloonTween = "CellSummonView_";
    const float BalloonSeconds = .4f;

    Label txtSummonLevel = null!, txtToolTip = null!;
    SummonGauge gauge = null!;
    SceneObject goToolTip = null!;

    TweenId BalloonMotion => new(BalloonTween, Id);

    public void Clear()
    {
        Tweens.Kill(BalloonMotion);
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

        Tweens.Kill(BalloonMotion);
        if (!isFull && count > need * TOOLTIP_SHOW_PROGRESS) ShowBalloon(need - count);
        else if (goToolTip.IsActiveSelf) Scale(Vector3.Zero).OnDone(() => goToolTip.SetActive(false));
    }

    void ShowBalloon(long missing)
    {
        if (!goToolTip.IsActiveSelf) goToolTip.Scale = Vector3.Zero;
        goToolTip.SetActive(true);
        // A level that was filled to the last draw waits for the next.
        txtToolTip.TextLocalize("PopupSummon_SummonToolTip", Math.Max(1, missing));
        Scale(Vector3.One);
    }

    Tween Scale(Vector3 to) => Tweens.Vector(goToolTip, goToolTip.Scale, to, BalloonSeconds, static (on, scale) => on.Scale = scale)
        .Ease(Ease.InOutBack).RealTime().Id(BalloonMotion);
}
