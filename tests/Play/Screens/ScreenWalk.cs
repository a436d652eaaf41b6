using System.Numerics;
using Thornvale.Engine.Input;
using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Options;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Screens;

/// <summary>
/// Presses every reachable control, follows it, and records usability problems. The battle is paused, so any change is caused by the
/// control.
/// </summary>
sealed class ScreenWalk(GameRun game)
{
    const int DeepestScreen = 5;
    const double PauseAfterSkill = 2;

    /// <summary>How near to each other two taps may be the halves of a double click.</summary>
    const float SamePlace = 32;

    /// <summary>The confirmations that end the program.</summary>
    static readonly string[] Farewells = ["PopupOption_LogOut_Common_Yes", "PopupOption_LogOut_Guest_Yes", "Input_Escape_ExitPopup_Button1"];

    static readonly Vector2 BesideThePanel = new(10, 640);

    readonly ChangeDetector eye = new(game);
    readonly SeriesChecker series = new(game);

    readonly HashSet<Spot> done = [];
    readonly HashSet<SceneObject> leftByFinger = [];

    public SortedSet<string> Faults { get; } = [];
    public HashSet<ePopupType> Seen { get; } = [];

    static Place Here => new(InputManager.Screens.LastOrDefault(), InputManager.Screens.Count(), PopupManager.StackCount);

    Mouse Mouse => game.Mouse;

    /// <summary>The main screen, and all that its controls lead to.</summary>
    public void Roam()
    {
        Rest();
        var home = Here;
        PressAll(home, () => GoBackTo(home));
    }

    /// <summary>Walks the screen that an action opens, then returns.</summary>
    public void Visit(Action open)
    {
        var from = Here;
        open();
        Rest();
        if (Here != from) Explore(from, opener: null, open);
        GoBackTo(from);
        // Its timer runs on game time, which stands still here.
        PopupManager.Hide<PopupLevelUp>();
    }

    /// <summary>For screens that cannot be closed or that close by themselves.</summary>
    public void Read()
    {
        foreach (var (where, what) in TextChecker.Read(game.Loop.Scene.Root).Concat(series.Read()).Concat(new OverlapChecker(game).Faults))
            Note(where, what);
        Seen.UnionWith(PopupAttribute.All.Keys.Where(PopupManager.IsOpened));
    }

    void Explore(Place from, SceneObject? opener, Action open)
    {
        var place = Here;
        if (place.Screen is not { } screen || screen == from.Screen)
        {
            Note(PopupManager.TopEscapablePopup?.Object ?? opener!, "takes no back key");
            return;
        }

        bool closesByOpener = opener is not null && Mouse.Reaches(opener), isDraggedAway = screen.Get<IDragged>() is not null;
        PressAll(place, Return);
        if (!closesByOpener && !isDraggedAway && !leftByFinger.Contains(screen) && Return())
        {
            // A guide is left from its last page, anything else beside its panel.
            if (screen.Get<TutorialPageView>() is null) Mouse.Tap(BesideThePanel);
            else while (Here == place) Mouse.Tap(Mouse.Await("goTutorialBtnNext", "goTutorialBtnDone"));
            Rest();
            if (Here == place) Note(screen, "has no control that leaves it");
        }

        if (!Return()) return;
        // During a reveal the back key only shows the remaining rewards.
        if (screen.Get<PopupReward>() is not null) game.Until(() => !screen.FindBelow("goBlockPanel")!.IsActive, "the end of the reveal");
        PressBack();
        // The growth result turns to its second page first.
        if (Here != from && screen.Get<PopupAutoLevelUpResult>() is not null) Mouse.Back();
        Rest();
        // Costumes among the rewards have a result of their own.
        if (screen.Get<PopupReward>() is { IsOpen: false } && Here.Screen?.Get<PopupSummonCostumeResult>() is not null) GoBackTo(from);
        if (Here != from) Note(screen, $"isn't left by one press of the back key, which leads to {Here.Screen?.Name}");

        bool Return()
        {
            if (Here != place && GoBackTo(from) && (opener is null || Mouse.Reaches(opener)))
            {
                open();
                Rest();
            }
            return Here.Screen?.Name == screen.Name;
        }
    }

    void PressAll(Place place, Func<bool> arrive)
    {
        while (arrive() && Here == place)
        {
            var screen = place.Screen ?? game.Loop.Scene.Root;
            var spots = Spots(screen).Where(spot => !done.Contains(spot)).OrderBy(Turn).ToList();
            // Lists are gone through before the tabs change them.
            if ((spots.Count == 0 || Turn(spots[0]) > 0) && TryScrollOn(screen)) continue;
            if (spots.Count == 0) return;
            Press(spots[0], place);
        }
    }

    void Press(Spot spot, Place place)
    {
        var control = spot.Control;
        if (ReadinessOf(control) is { } isReady)
        {
            done.Add(spot);
            PressInFight(control, isReady);
            return;
        }
        PopupManager.Hide(ePopupType.TOAST);
        MissionConditionSystem.ActivateGuidePointer(eMissionType.NONE, 0);
        int before = eye.Look();
        done.Add(spot);
        var last = Mouse.Position;
        var mode = InGameManager.BattleMode;
        Mouse.Tap(control);
        bool mayWait = Vector2.Distance(last, Mouse.Position) < SamePlace;
        if (eye.Look() == before & Rest() == before && !control.IsGrey() && !(mayWait && AnswersLater(control, before))) Note(control, "changes nothing");
        if (InGameManager.BattleMode != mode) Note(control, "starts a battle, which ends the walk: add it to NotPressed in tools/Robot");

        if (Here.Depth > place.Depth || Here.Popups > place.Popups) Explore(place, control, () => Mouse.Tap(control));
        else if (Here != place) leftByFinger.Add(place.Screen!);
    }

    /// <summary>A control that has just taken the place of the last one ignores what could be the second half of a double click.</summary>
    bool AnswersLater(SceneObject control, int before)
    {
        if (!Mouse.Reaches(control)) return false;
        game.Play(.5);
        Mouse.Tap(control);
        return eye.Look() != before | Rest() != before;
    }

    /// <summary>The same cell shows something else under another tab, and further down its list.</summary>
    IEnumerable<Spot> Spots(SceneObject screen)
    {
        string page = PageOf(screen);
        return Mouse.ControlsIn(screen).Where(MayBePressed)
            .Select(control => new Spot(control, IsTab(control) || IsWayOut(control) || IsSlider(control) ? "" : page));
    }

    static int Turn(Spot spot) => IsWayOut(spot.Control) ? 2 : IsTab(spot.Control) ? 1 : 0;

    bool TryScrollOn(SceneObject screen)
    {
        foreach (var list in screen.GetAllBelow<ScrollView>().Where(static list => list.IsRunning))
        {
            var middle = list.Object.Rect!.InWorld.Center;
            var step = new Vector2(list.IsHorizontal ? -.4f : 0, list.IsVertical ? .4f : 0) * list.ViewSize;
            if (Vector2.Distance(list.Position, list.Range) < 1 || !Mouse.Reaches(list.Object)) continue;
            if (!done.Add(new Spot(list.Object, $"{PageOf(screen)} {list.Position:0}"))) continue;
            Mouse.Drag(middle - step, middle + step);
            Rest();
            return true;
        }
        return false;
    }

    /// <summary>For the controls that act only while the fight runs; null for all others.</summary>
    static Func<bool>? ReadinessOf(SceneObject control) =>
        control.GetInParents<SkillButtonActive>() is { } skill ? () => skill.CanUse
        : control.Get<ButtonWeaponSwitching>() is { } dial ? () => dial.CanSwitch
        : control.GetInParents<SkillButtonGuardian>() is not null
            ? static () => InGameManager.Hero!.Module<HeroGuardianModule>()!.GuardianSkill!.CanSkillUse()
        : null;

    /// <summary>Everything changes in a running fight, so the proof of the press is the cooldown that it starts.</summary>
    void PressInFight(SceneObject control, Func<bool> isReady)
    {
        TimeManager.SetBaseTimeScale(1);
        game.Play(PauseAfterSkill);
        game.Until(static () => InGameUI.IsFighting && InGameManager.Hero is { HasTarget: true, CurPlayingSkill: null }, "a foe");
        Rest();
        bool wasReady = isReady();
        Mouse.Tap(control);
        TimeManager.SetBaseTimeScale(1);
        if (wasReady && !game.Within(PauseAfterSkill, () => !isReady())) Note(control, "changes nothing");
        game.Play(PauseAfterSkill);
        Rest();
    }

    /// <summary>A background request that starts in the same frame blocks the key; that press does not count.</summary>
    void PressBack()
    {
        var before = Here;
        game.Loop.Keys.Press(Key.Escape);
        game.Step();
        bool wasBlocked = PopupManager.IsOpened(ePopupType.LOADING) && Here.Screen == before.Screen;
        Rest();
        if (!wasBlocked || Here != before) return;
        Mouse.Back();
        Rest();
    }

    bool GoBackTo(Place place)
    {
        for (int i = 0; i < DeepestScreen && Here != place && Here.Screen is not null; i++)
        {
            Mouse.Back();
            Rest();
        }
        return Here == place;
    }

    int Rest()
    {
        TimeManager.SetBaseTimeScale(0);
        int look = eye.AwaitRest();
        Read();
        return look;
    }

    void Note(SceneObject where, string what) => Faults.Add($"{where.Path()}: {what}");

    static string PageOf(SceneObject screen) =>
        string.Join(' ', screen.GetAllBelow<TabGroup>().Select(static tabs => tabs.Current));

    static bool IsTab(SceneObject control) => control.Get<Tab>() is { IsEnabled: true };

    static bool IsSlider(SceneObject control) => control.Get<Slider>() is not null;

    static bool IsChosen(SceneObject control) =>
        control.Get<Tab>() is { IsChosen: true } || (control.FindBelow("goChosen") ?? control.FindBelow("goSelectedLongSquare")) is { IsActive: true };

    static bool IsWayOut(SceneObject control) => control.Name is "btnBackdrop" or "btnClose";

    static bool MayBePressed(SceneObject control) => control.Get<Joystick>() is null && !IsChosen(control)
        && control.GetInParents<PopupOptionLanguage>() is null // The walk stays in one language.
        && !FeatureScreens.All.Any(feature => feature.NotPressed.Contains(control.Name))
        && !(control.GetInParents<PopupCommon>() is not null && Farewells.Any(key => key.Localize() == control.GetBelow<Label>()?.Text));

    /// <param name="Screen">Null for the main screen.</param>
    readonly record struct Place(SceneObject? Screen, int Depth, int Popups);

    readonly record struct Spot(SceneObject Control, string Page);
}
