using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.League;

/// <summary>A result that closes by itself after a while, and then runs one action once.</summary>
public abstract class LeagueResultPopup : PopupBase
{
    Action? _closeAction;

    /// <summary>Replaces an earlier action.</summary>
    public void AddCloseAction(Action action) => _closeAction = action;

    public override void OnClickClose()
    {
        StopRoutine(nameof(AutoExit));
        base.OnClickClose();
        var action = _closeAction;
        _closeAction = null;
        action?.Invoke();
    }

    protected void StartAutoExit() => StartRoutine(AutoExit(), nameof(AutoExit));

    protected virtual void OnTimeUp() => OnClickClose();

    IEnumerator<Pause> AutoExit()
    {
        yield return Pause.RealSeconds(SpecCall.Option(eOption.DUNGEON_AUTO_EXIT_TIME) * .01f);
        OnTimeUp();
    }
}
