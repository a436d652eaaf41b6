using Thornvale.Engine.Input;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Services;

/// <summary>Handles the back key: it closes the topmost screen, and asks whether to quit when none is open.</summary>
public sealed class InputManager : GameObjectSingleton<InputManager>
{
    /// <summary>The last entry is the top.</summary>
    static readonly List<EscapeStackInfo> _listStackInfo = [];

    static InputManager() => StaticState.ResetBy(_listStackInfo.Clear);

    /// <summary>The visible screens that handle the back key, from bottom to top.</summary>
    public static IEnumerable<SceneObject> Screens => _listStackInfo.Select(static entry => entry.Source).Where(IsShown);

    /// <summary>Registers a screen for the back key. One that is already registered moves to the top and keeps its first action.</summary>
    public static void AddEscapeStack(SceneObject source, Action? action)
    {
        int index = _listStackInfo.FindIndex(entry => ReferenceEquals(entry.Source, source));
        if (index >= 0)
        {
            action = _listStackInfo[index].Action;
            _listStackInfo.RemoveAt(index);
        }
        _listStackInfo.Add(new EscapeStackInfo(source, action));
    }

    public static void RemoveEscapeStack(SceneObject source)
    {
        int index = _listStackInfo.FindIndex(entry => ReferenceEquals(entry.Source, source));
        if (index >= 0) _listStackInfo.RemoveAt(index);
    }

    /// <summary>Does what one press of the back key does.</summary>
    public static void EscapeTopView()
    {
        var blocker = PopupManager.TopEscapablePopup is { CloseByEscapeType: PopupBase.ePopupEscapeType.BLOCK_ESCAPE } top ? top : null;
        // A question stays above the screens that open after it, such as a cut-scene, but below the loading popup's block. That block never ends once
        // the server has refused the running request for good.
        if (PopupManager.GetOpened<PopupCommon>() is { CloseByEscapeType: PopupBase.ePopupEscapeType.IGNORE } question
            && (question.IsNetworkStop || blocker is null || blocker.Object.Get<Canvas>()!.Order < PopupOrder.Loading)) question.InvokeEscapeAction();
        else if (blocker is not null) return;
        else if (_listStackInfo.Count > 0) DoTopEscapeStack();
        else if (SpecDataManager.Initialized) OpenExitGamePopup();
    }

    public static void OpenExitGamePopup() => PopupCommon.Ask("Input_Escape_ExitPopup_Title".Localize(), "Input_Escape_ExitPopup_Desc".Localize(),
        "Input_Escape_ExitPopup_Button2".Localize(), "Input_Escape_ExitPopup_Button1".Localize(), Utils.ExitGame, "interface/pieces/door");

    protected override void Update()
    {
        if (Loop.Current.Keys.WasPressed(Key.Escape) && !TutorialManager.IsPlaying && TimeManager.IsNetworkFine) EscapeTopView();
    }

    /// <summary>Skips and removes screens that were hidden or destroyed without unregistering.</summary>
    static void DoTopEscapeStack()
    {
        while (_listStackInfo.Count > 0)
        {
            var (source, action) = _listStackInfo[^1];
            if (IsShown(source))
            {
                action?.Invoke();
                return;
            }
            _listStackInfo.RemoveAt(_listStackInfo.Count - 1);
        }
    }

    static bool IsShown(SceneObject screen) => screen.IsActive && !screen.IsGone;

    public readonly record struct EscapeStackInfo(SceneObject Source, Action? Action);
}
