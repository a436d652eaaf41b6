namespace Thornvale.Game.Ui.Battle;

/// <summary>Slides a boss bar between its two markers. The bar fades on its way up, where it would cover the stage's name.</summary>
sealed class BarSlide(Group bar, SceneObject openPos, SceneObject closePos)
{
    const string MoveTween = "Move_";
    const float OpenTime = .5f, CloseTime = .7f;

    TweenId Moving => new(MoveTween, bar.Id);

    public void Open()
    {
        bar.Object.SetActive(true);
        SlideTo(openPos, OpenTime).Ease(Ease.OutCirc);
    }

    /// <param name="tween">Slides away instead of vanishing.</param>
    public void Close(bool tween)
    {
        if (tween)
        {
            SlideTo(closePos, CloseTime).Ease(Ease.InOutBack).OnDone(Hide);
            return;
        }
        Tweens.Kill(Moving);
        SetHeight(closePos.Position.Y);
        Hide();
    }

    Tween SlideTo(SceneObject marker, float seconds) =>
        Tweens.Number(this, bar.Object.Position.Y, marker.Position.Y, seconds, static (slide, y) => slide.SetHeight(y)).Replaces(Moving).RealTime();

    void Hide() => bar.Object.SetActive(false);

    void SetHeight(float y)
    {
        float closed = closePos.Position.Y;
        bar.Object.Position = bar.Object.Position with { Y = y };
        bar.Alpha = Math.Clamp((y - closed) / (openPos.Position.Y - closed), 0, 1);
    }
}
