/*
 * Brings the game to a wanted state by looking at what is on screen and tapping whichever known
 * control is within reach. LogIn comes first, then Enter; after that ReturnToFight clears
 * everything away, and TryEnter follows a route of control names from there. Their loops play a
 * moment after each pass and look afresh. A way that takes too long throws with a snapshot of the
 * state, except in TryEnter, which returns false.
 */
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Finds its way by the controls from any state of the game, without assuming what is open: into the game, the fight or a mode.</summary>
public sealed class Pathfinder(GameRun run)
{
    /// <summary>
    /// In seconds of Time.RealTotal. LogIn and Enter each get the first in full; the second is one
    /// budget for a whole ReturnToFight.
    /// </summary>
    const double LongestStart = 300, LongestWay = 400;

    /// <summary>Longer than any wait for the next wave, and than the longest advert.</summary>
    const double LongestLull = 40;

    static readonly Vector2 Middle = new(360, 640);

    /// <summary>The controls that end what the back key does not, in order of preference.</summary>
    static readonly string[] Exits = ["btnExit", "btnHideBuffs", "goConfirmOn", "listCell", "goSkip", "btnNext", "btnGetNow"];

    /// <summary>The controls that lead into each mode, in order. Those that are not there are skipped. Capitals name a bottom tab.</summary>
    static readonly Dictionary<eBattleMode, string[]> Routes = new()
    {
        [eBattleMode.SCENARIO] = ["DUNGEON", "tabAdventure", "goRetryButton", "goEnterButton"],
        [eBattleMode.GOLD] = Dungeon("cellGoldDungeon", "goButtonEnterOn"),
        [eBattleMode.GEM] = Dungeon("cellGemDungeon", "goButtonEnterOn"),
        [eBattleMode.ORB] = ["GROWTH", "tabFoxOrb", "btnEvolve", "goButtonEnterOn"],
        [eBattleMode.SKILL] = Dungeon("cellSkillDungeon", "goButtonEnterOn"),
        [eBattleMode.ATTRIBUTE] = Dungeon("cellAttributeDungeon", "btnChoose", "btnPrepare", "goActiveEnterBtn"),
        [eBattleMode.MONSTER_CARD] = Dungeon("cellMonsterCardDungeon", "goButtonEnterOn"),
        [eBattleMode.TRIAL_TOWER] = Dungeon("cellTrialTowerDungeon", "btnQuickEquip", "goEnterBtn"),
        [eBattleMode.NECKLACE] = Dungeon("cellNecklaceDungeon", "goButtonEnterOn"),
        [eBattleMode.MARTIALARTS] = ["goMartialArts", "btnBoutByGems", "btnBoutByTicket"],
        [eBattleMode.DREAM] = ["goDream", "goOff", "goOn"],
        [eBattleMode.GUILDRAID] = ["btnSkyIsland", "btnGuild", "goApply", "btnRaid", "btnRaidEnter"],
        [eBattleMode.BOSSRAID] = Dungeon("cellBossRaidDungeon", "goEnterBtnOn", "btnQuickEquip", "goActiveEnterBtn"),
    };

    static readonly string[] Interruptions = ["btnHintClose", "goTutorialBtnNext", "goTutorialBtnDone", "btnGetNow"];

    Mouse Mouse => run.Mouse;

    static bool IsBusy => NetworkManager.CurProcessedRequest is not null || ServerCalls.Running > 0;

    bool IsClear => !IsBusy && !TutorialManager.IsPlaying && PopupManager.StackCount == 0 && LobbyUI.IsTabClosed && !Adventurer.IsAway
        && !InputManager.Screens.Any();

    /// <summary>From the start of the program to "touch to start", retrying whatever fails.</summary>
    public void LogIn()
    {
        Startup.Run();
        // The pause stands in the loop header so that continue, too, lets time pass and the
        // awaited reply arrive.
        for (double end = Time.RealTotal + LongestStart; !SplashManager.IsPlayerDataLoadDone; run.Play(.2))
        {
            if (Time.RealTotal > end) throw Stuck("The start does not end");
            if (TryRetry() || IsBusy) continue;
            if (Mouse.Find("inputField") is { } field)
            {
                Mouse.Tap(field);
                // Selects what the field holds, so that the typed name replaces it instead of
                // joining it.
                run.Loop.Keys.Press(Key.SelectAll);
                run.Step();
                Mouse.Type("Rowan");
                TryTap("goButtonFree");
            }
            else _ = TryTap("btnConfirm") || TryTap("goButtonLoginGuest");
        }
    }

    /// <summary>From "touch to start" into the game.</summary>
    public void Enter()
    {
        for (double end = Time.RealTotal + LongestStart; !InGameManager.IsInitialized; run.Play(.2))
        {
            if (Time.RealTotal > end) throw Stuck("The game cannot be entered");
            // The operators short-circuit, so a pass taps one control at most, in this order.
            _ = TryRetry() || TryTap("goTouchBar") || TryTap("btnConfirm");
        }
    }

    /// <summary>Ends on the main stage or in the dream, with nothing open, the HUD within reach and blows being dealt.</summary>
    public void ReturnToFight()
    {
        // Set once before both loops, so that repeated interruptions cannot extend it. It is
        // checked only while something is in the way.
        double end = Time.RealTotal + LongestWay;
        do
        {
            for (int tries = 0; !IsClear; tries++, run.Play(.3))
            {
                if (Time.RealTotal > end) throw Stuck("There is no way back to the fight");
                Leave(tries);
            }
        }
        while (!IsFightRunning());
    }

    /// <summary>Whether controls lead into the mode.</summary>
    public static bool Knows(eBattleMode mode) => Routes.ContainsKey(mode);

    /// <summary>From the fight into a mode. False if it is locked, has no entries left, or something else got in the way.</summary>
    public bool TryEnter(eBattleMode mode)
    {
        if (!Routes.TryGetValue(mode, out var way))
            throw new NotSupportedException($"{nameof(Pathfinder)}.{nameof(Routes)} has no way into {mode}. Add the controls that lead there.");
        string[] route = [.. way, .. Interruptions];
        HashSet<string> pressed = [];
        // With .6 seconds after each, 25 steps last at least 15 seconds. Steps spent waiting for a
        // reply count too.
        for (int step = 0; step < 25 && InGameManager.BattleMode != mode; step++, run.Play(.6))
        {
            if (IsBusy || InGameManager.isChaingingBattleMode) continue;
            if (TutorialManager.IsPlaying) new TutorialFollower(run).Follow();
            // Mouse.Find misses a cell that is scrolled out of view, so cells are sought in the
            // scene and brought into view first.
            foreach (string name in route.Where(static name => name.StartsWith("cell")))
                if (run.Loop.Scene.Root.FindBelow(name) is { IsActive: true } cell && PopupManager.StackCount == 0) Mouse.ScrollTo(cell);
            // Any stops at the first tap. Untried names go first, in order, then the whole route
            // from its end. For GOLD with DUNGEON and the cell already pressed, that is the plain
            // tab, goButtonEnterOn, the interruptions, then everything from btnGetNow back to
            // DUNGEON. In the dream theme only btnWakeUp is tried. Without a tap, the back key
            // follows.
            if (PDManager.Theme == eGameTheme.DREAM ? TryTap("btnWakeUp") : route.Except(pressed).Concat(route.Reverse()).Any(TryFollow)) continue;
            Mouse.Back();
        }
        return InGameManager.BattleMode == mode;

        bool TryFollow(string name)
        {
            if (!TryPress(name)) return false;
            pressed.Add(name);
            return true;
        }

        // A name that parses as eTabMenuType, such as DUNGEON, means a bottom tab; others are
        // looked up on screen. A tab that is already chosen gives false, so the route moves on to
        // the next name.
        bool TryPress(string name) => Enum.TryParse(name, out eTabMenuType tab)
            ? LobbyUI.BottomTab!.SelectedTab != tab && LobbyUI.TabButton(tab)?.Object is { } button && Mouse.Reaches(button) && TryTap(button)
            : Mouse.Find(name) is { } control && control.Get<Tab>() is not { IsChosen: true } && TryTap(control);
    }

    /// <summary>False if something has opened meanwhile.</summary>
    bool IsFightRunning()
    {
        var (before, hasChanged) = (Blows(), false);
        // Anything that opens ends the wait at once; otherwise all the conditions after the ||
        // must hold together. hasChanged keeps a change once seen, so the HUD may come back later
        // than the blow. IsClear then tells the two endings apart.
        if (run.Within(LongestLull, () => !IsClear || (hasChanged |= Blows() != before) && InGameUI.IsFighting && Time.Scale >= 1 && ReachesHud())) return IsClear;
        throw Stuck(hasChanged ? "The HUD does not come back" : "The fight stands still");

        // Kills alone stand still during a long duel, so the enemies' summed health counts too:
        // (10, 500) to (10, 480) is a change.
        static (int, double) Blows() => (PDManager.Data.AlwaysSave.TotalMonsterKillCount, UnitSpawner.ListAlivedEnemy.Sum(static enemy => enemy.StatModule.Parameter.Hp));

        bool ReachesHud() => Mouse.Find("listTabButton") is not null;
    }

    /// <summary>
    /// Makes one attempt, after which the caller looks again; the first case that applies wins.
    /// With a screen open and no earlier case, tries 0 to 2 press back and try 3 turns to Exits,
    /// then the cycle repeats. Middle is tapped only in SCENARIO, when no exit took a tap.
    /// </summary>
    void Leave(int tries)
    {
        if (TryRetry() || IsBusy || InGameManager.isChaingingBattleMode) return;
        if (TutorialManager.IsPlaying) new TutorialFollower(run).Follow();
        else if (PopupManager.IsOpened(ePopupType.POWER_SAVE)) Mouse.Drag(Middle with { X = 60 }, Middle with { X = 660 });
        else if (PopupManager.StackCount == 0 && !InputManager.Screens.Any() && !StoryReader.IsTalking) TryTap("goExitButton");
        else if (PopupManager.IsOpened(ePopupType.PAUSE) && TryTap("btnExit")) return;
        else if (tries % 4 < 3 && InputManager.Screens.Any()) Mouse.Back();
        else if (!Array.Exists(Exits, TryTap) && InGameManager.BattleMode == eBattleMode.SCENARIO) Mouse.Tap(Middle);
    }

    bool TryRetry() => PopupNetworkError.IsOpening && TryTap("PopupNetworkError/txtButton");

    /// <summary>Does not wait for the control, unlike <see cref="Mouse.Tap(string)"/>.</summary>
    bool TryTap(string name) => TryTap(Mouse.Find(name));

    /// <summary>
    /// Skips Mouse's waits for stillness and replies. True means that the events were sent, not
    /// that the game reacted. Null gives false, so that calls can be chained.
    /// </summary>
    bool TryTap(SceneObject? control)
    {
        if (control is null) return false;
        foreach (var action in (PointerAction[])[PointerAction.Down, PointerAction.Up])
        {
            run.Loop.Pointers.Report(new PointerEvent(action, 0, control.Rect!.InWorld.Center));
            run.Step();
        }
        return true;
    }

    /// <summary>
    /// Puts the shared opening before the steps: the GOLD route becomes DUNGEON, tabGroup/PlainTab,
    /// cellGoldDungeon, goButtonEnterOn.
    /// </summary>
    static string[] Dungeon(params string[] steps) => ["DUNGEON", "tabGroup/PlainTab", .. steps];

    /// <summary>
    /// Only builds the exception; the caller throws it.
    /// </summary>
    TimeoutException Stuck(string what) => new(
        $"{what}: {InGameManager.BattleMode} {InGameManager.Battle?.State}, time scale {Time.Scale}, request {NetworkManager.CurProcessedRequest?.ReqName}, " +
        $"popups [{string.Join(", ", PopupAttribute.All.Keys.Where(PopupManager.IsOpened))}], screens [{string.Join(", ", InputManager.Screens)}], " +
        $"controls [{string.Join(", ", Mouse.Controls.Select(static control => control.Name))}]");
}
