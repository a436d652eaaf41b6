using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// Starts tutorials when the game is idle enough, advances their steps and highlights their controls. A tutorial counts as completed
/// from its first moment, so one that is interrupted does not return. Without an instance none is played.
/// </summary>
public sealed class TutorialManager : GameObjectSingleton<TutorialManager>
{
    public const string CTS_RESERVE = "reserve", CTS_STEP = "step";

    const float StepDelay = .1f;

    static readonly List<TutorialElement> _listTutorialElement = [];

    TutorialBase? _curPlayingTutorial;
    TutorialUI? tutorialUI;

    static TutorialManager() => StaticState.ResetBy(_listTutorialElement.Clear);

    /// <summary>The tutorial layer, built on first use.</summary>
    public static TutorialUI UI => Inst!.tutorialUI ??= Templates.Build<TutorialUI>(Inst.Object, isActive: false);

    public static TutorialBase? CurPlayingTutorial => Inst?._curPlayingTutorial;
    public static bool IsPlaying => CurPlayingTutorial is { IsPlaying: true };

    /// <summary>False also while a tutorial waits for the player to close a popup.</summary>
    public static bool CoversGame => IsPlaying && UI.IsBlocking;

    /// <summary>The controls that are on the tutorial panel now.</summary>
    public static IEnumerable<TutorialElement> Highlighted => _listTutorialElement.Where(static element => element.IsActivated);

    static bool IsAvailable => Inst is not null && PDManager.Theme == eGameTheme.NORMAL;

    /// <summary>Reserves the first tutorial that is due. Also true if the reservation is refused because another one is playing.</summary>
    public static bool CheckTutorial()
    {
        if (!IsAvailable || UserConfig.TutorialOff) return false;

        var due = TutorialTriggers.FindDue();
        if (due == eTutorialType.MONSTER_CARD)
        {
            PDManager.Data.Tutorial.CompleteTutorial(due);
            PopupManager.Show<PopupTutorialGuide>()?.SetType(due);
        }
        else if (due != eTutorialType.NONE) _ = ReserveTutorial(due, false);
        return due != eTutorialType.NONE;
    }

    /// <summary>Waits until the tutorial can start, and starts it. A later reservation replaces this one.</summary>
    /// <param name="force">Overrides the developer switch that turns tutorials off.</param>
    public static async GameTask ReserveTutorial(eTutorialType type, bool force)
    {
        if (!IsAvailable || UserConfig.TutorialOff && !force || PDManager.Data.Tutorial.HasId(type) || IsPlaying) return;

        Inst.RefreshTaskToken(CTS_RESERVE);
        await Wait.Until(() => TutorialTriggers.CanStart(type), Inst.GetTaskToken(CTS_RESERVE));
        CallTutorial(type);
    }

    public static void CallTutorial(eTutorialType type)
    {
        ResetTutorial();
        var script = Inst!.Object.Components.OfType<TutorialBase>().FirstOrDefault(script => script.tutorialType == type) ?? Inst.AddScript(type);
        Inst._curPlayingTutorial = script;
        LobbyUI.CloseMenu();
        // A hint for the same task would contradict the tutorial.
        PopupManager.GetOpened<PopupToast>()?.ClearAndCheckRun(eToastType.NORMAL);
        script.Init();
        MissionConditionSystem.ActivateGuidePointer((eMissionType)(-1), 0);
        InGameUI.GuideMissionUI?.SetHudGuidePointerLock(true);
        UI.Show();
        _ = PlayNextStep();
        UIFxManager.Flush(eFXLayerLevel.SHALLOW);
        PDManager.Data.Tutorial.CompleteTutorial(type);
    }

    /// <summary>Runs the next step after a moment. Several calls within that moment advance once.</summary>
    public static async GameTask PlayNextStep()
    {
        CurPlayingTutorial?.EndStep();
        Inst.RefreshTaskToken(CTS_STEP);
        await Wait.RealSeconds(StepDelay, Inst.GetTaskToken(CTS_STEP));
        UI.Dialogue.Hide();
        CurPlayingTutorial?.PlayNextStep();
    }

    /// <summary>Lifts the controls with this marker and puts all others back. If there is none, the tutorial ends.</summary>
    public static void ActivateTutorialElement(eTutorialType type, int order)
    {
        PutBack(element => !element.HasType(type, order));
        TutorialMarkers.Attach(type, order);
        var marked = _listTutorialElement.FindAll(element => element.HasType(type, order));
        if (marked.Count > 0) UI.Dialogue.KeepClearOf(marked.Aggregate(Area.None, static (all, element) => all.Union(element.Object.Rect!.InWorld)));
        foreach (var element in marked) element.MoveToTutorialPanel();
        if (marked.Count == 0) Abort(type, $"There's no activated element type:{type} and order:{order}");
    }

    public static void DeActivateTutorialElementAll() => PutBack(static _ => true);

    /// <summary>Ends the current tutorial and looks for the next one.</summary>
    public static void CompleteTutorial(eTutorialType type)
    {
        ResetTutorial();
        CheckTutorial();
        InGameUI.GuideMissionUI?.SetHudGuidePointerLock(false);
    }

    /// <summary>Ends a tutorial that cannot continue, and reports why.</summary>
    public static void Abort(eTutorialType type, string reason)
    {
        Log.Warn($"The tutorial {type} ends early: {reason}");
        CompleteTutorial(type);
        LogManager.TUTORIAL_PROBLEM(type.ToEnumString(), reason);
    }

    /// <summary>Ends the current tutorial without looking for the next one.</summary>
    public static void ResetTutorial()
    {
        TimeManager.SetBaseTimeScale(1);
        if (CurPlayingTutorial is not { } script) return;

        Log.Info($"Tutorial {script.tutorialType} ends.");
        Inst.CancelTask(CTS_STEP);
        DeActivateTutorialElementAll();
        script.Clear();
        Inst!._curPlayingTutorial = null;
        UI.Hide();
    }

    public static void RegisterTutorialElement(TutorialElement element)
    {
        if (!_listTutorialElement.Contains(element)) _listTutorialElement.Add(element);
    }

    public static void UnRegisterTutorialElement(TutorialElement element) => _listTutorialElement.Remove(element);

    /// <summary>In reverse order of lifting, so that siblings return to their old indices.</summary>
    static void PutBack(Predicate<TutorialElement> which)
    {
        foreach (var element in Enumerable.Reverse(_listTutorialElement.FindAll(which))) element.MoveToOriginPanel();
    }

    TutorialBase AddScript(eTutorialType type) =>
        (TutorialBase)Object.Add(Type.GetType($"{typeof(TutorialBase).Namespace}.Tutorial_{type}", throwOnError: true)!);
}
