namespace Thornvale.Game.Ui.Widgets;

/// <summary>Toggles a pop-over from the button on the same object. The back key also closes it.</summary>
public sealed class MiniViewButton : Component
{
    const float MotionSeconds = .2f;

    SceneObject goView = null!;

    protected override void Created() => Get<Button>()?.Clicked.Add(Show);

    protected override void Enabled() => Remove();

    protected override void Disabled() => Remove();

    /// <summary>Opens the view, or closes it if it is open.</summary>
    public void Show()
    {
        if (goView.IsActive) Hide();
        else ShowView();
    }

    public void Hide()
    {
        InputManager.RemoveEscapeStack(goView);
        ScaleTo(0).Ease(Ease.InBack).OnDone(Remove);
    }

    void ShowView()
    {
        goView.SetActive(true);
        goView.Scale = Vector3.Zero;
        ScaleTo(1).Ease(Ease.OutBack);
        InputManager.AddEscapeStack(goView, Hide);
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }

    void Remove()
    {
        Tweens.KillOf(goView);
        goView.SetActive(false);
        InputManager.RemoveEscapeStack(goView);
    }

    Tween ScaleTo(float scale)
    {
        Tweens.KillOf(goView);
        return goView.ScaleTo(scale, MotionSeconds);
    }
}
