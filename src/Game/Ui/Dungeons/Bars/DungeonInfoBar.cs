using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>What the information bars of all dungeons share: title, time left, and an exit button that pauses the battle.</summary>
public abstract class DungeonInfoBar(eBattleMode mode) : Component, IInfoBar
{
    protected const string ProgressTween = "ProgressBar_", OtherTween = "Move_";

    protected Label? txtCurStage = null;
    SceneObject? goExitButton = null;
    CoolTimeView? timeView = null;

    protected static BattleController Battle => InGameManager.Battle!;
    protected static BattleDataBase Data => Battle.StageData!;
    protected static int Level => Data.SpecStage!.stage_order;

    protected virtual string Title => "";

    protected virtual bool ShowsExit => !Battle.IsInEndProcess;

    protected virtual bool CanPause => true;

    /// <summary>Chooses the pause popup's warning; null for the ordinary one.</summary>
    protected virtual eDungeonType? PauseDescription => null;

    /// <summary>The id of one of the bar's tweens, which are killed when it is disabled.</summary>
    protected TweenId Motion(string name) => new(name, Id);

    public virtual void Init()
    {
        txtCurStage?.Text = Title;
        if (goExitButton is not null) InputManager.AddEscapeStack(Object, OnClickExit);
        Refresh();
    }

    public void InitTimeView() => timeView?.InitData(Data.GetTimer());

    /// <summary>Like the button, the back key does nothing while that is hidden: leaving then would forfeit the reward.</summary>
    public void OnClickExit()
    {
        if (!ShowsExit || !CanPause) return;
        var pause = PopupManager.Show<PopupPause>();
        if (PauseDescription is { } type) pause?.SetDescType(type);
    }

    /// <summary>Runs every frame.</summary>
    public virtual void UpdateProgressSlider() { }

    protected override void Update()
    {
        if (InGameManager.BattleMode == mode && InGameManager.Battle is not null) Refresh();
        else Object.SetActive(false);
    }

    protected override void Disabled()
    {
        PopupManager.GetOpened<PopupPause>()?.OnClickClose();
        InputManager.RemoveEscapeStack(Object);
        foreach (string name in (ReadOnlySpan<string>)[ProgressTween, OtherTween]) Tweens.Kill(Motion(name));
    }

    protected void TweenProgress(Slider slider, float share, float seconds)
    {
        Tweens.Number(slider, slider.Value, share, seconds, static (bar, value) => bar.Value = value).Replaces(Motion(ProgressTween)).RealTime();
    }

    /// <summary>Moves a gauge toward its target at a speed that does not depend on the battle's time scale.</summary>
    protected static void Approach(Image gauge, double share, float speed) =>
        gauge.Share = float.Lerp(gauge.Share, (float)share, Math.Clamp(Time.RealDelta * speed, 0, 1));

    void Refresh()
    {
        // The arena starts a new timer with each wave.
        if (timeView is not null && timeView.BindedCoolTime != Data.GetTimer()) InitTimeView();
        // The boss bar shows the same timer.
        timeView?.Object.SetActive(InGameUI.BossBar is not { ShowsTimer: true });
        goExitButton?.SetActive(ShowsExit);
        UpdateProgressSlider();
    }
}
