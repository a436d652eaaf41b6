using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.League;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Raid;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>
/// Presses controls in a game that goes on meanwhile. An offer, a tutorial or a defeat may take a control away at any time, so each step
/// returns false when its control is out of reach. A control that stays within reach and does nothing throws.
/// </summary>
public sealed class ScreenDriver(GameRun run, PlayLog history)
{
    /// <summary>Enough for an advert.</summary>
    const double SecondsForAnAnswer = 8;

    const double PanelSeconds = .4, LongestFight = 600;
    const int MaxScreens = 40, MaxRepeats = 30;

    /// <summary>Controls that page through screens which the back key does not close.</summary>
    static readonly string[] PageTurners =
        ["goBtnDone", "goBtnNext", "goTutorialBtnDone", "goTutorialBtnNext", "btnHintClose", "btnAdmired", "goSkip", "btnNext", "btnContinue"];

    /// <summary>The fight drops these, so a change in them does not show that a control has worked.</summary>
    static readonly eCurrencyType[] Loot =
    [
        eCurrencyType.GOLD, eCurrencyType.DREAM_GOLD, eCurrencyType.SMELT_STONE,
        .. Enum.GetValues<eCurrencyType>().Where(static type => $"{type}".StartsWith("ELIXIR")),
    ];

    public GameRun Run => run;
    public PlayLog History => history;
    public bool IsKeen { get; init; }

    /// <summary>How many presses have claimed, bought or entered something.</summary>
    public int Successes { get; set; }

    public static string OpenScreens => string.Join(", ", InputManager.Screens);
    public static bool IsNetworkIdle => NetworkManager.CurProcessedRequest is null && ServerCalls.Running == 0;

    static bool IsAnythingOpen => PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed;
    static int Depth => InputManager.Screens.Count();

    Mouse Mouse => run.Mouse;

    public List<T> Shown<T>() where T : Component => run.Loop.Scene.Root.GetAllBelow<T>();

    /// <summary>The element if it is within reach, after scrolling to it if it lies in a list.</summary>
    public SceneObject? Reach(SceneObject? element)
    {
        if (element is not { IsActive: true } || TutorialManager.IsPlaying) return null;
        if (element.GetInParents<ScrollView>() is { } list && Mouse.Reaches(list.Object)) Mouse.ScrollTo(element);
        return Mouse.Reaches(element) ? element : null;
    }

    /// <summary>As <see cref="Mouse.Find"/>, but also finds what is scrolled out of view.</summary>
    public SceneObject? Find(string control) => TutorialManager.IsPlaying ? null : Reach(Mouse.Find(control)) ?? Shown<ScrollView>()
        .Where(list => Mouse.Reaches(list.Object)).SelectMany(static list => list.Object.GetAllBelow<Rect>())
        .Where(rect => rect.Object.Name == control).Select(rect => Reach(rect.Object)).FirstOrDefault(static found => found is not null);

    public bool TryTap(string control) => TryTap(Find(control));

    public bool TryTap(SceneObject? control)
    {
        if (Reach(control) is not { } found) return false;
        Mouse.Tap(found);
        run.Play(PanelSeconds);
        return true;
    }

    public bool Press<T>(string control, Func<T> changed) => Press(() => Find(control), changed);

    /// <param name="changed">Something that the control must change.</param>
    /// <param name="holdsUntil">For a button that repeats while it is held.</param>
    /// <exception cref="InvalidOperationException">The control does nothing, also when pressed again.</exception>
    public bool Press<T>(Func<SceneObject?> find, Func<T> changed, Func<bool>? holdsUntil = null)
    {
        var before = changed();
        for (int presses = 0; !TutorialManager.IsPlaying && find() is { } control; presses++)
        {
            if (presses == 2) throw new InvalidOperationException(Describe($"{control} does nothing"));
            if (holdsUntil is null) Mouse.Tap(control);
            else Mouse.HoldUntil(control, holdsUntil, SecondsForAnAnswer);

            bool hasStayed = true;
            for (double end = Time.RealTotal + SecondsForAnAnswer; Time.RealTotal < end; run.Play(.1))
            {
                if (!Equals(changed(), before)) return true;
                hasStayed &= control.IsActive;
            }
            if (!hasStayed) break;
        }
        return false;
    }

    /// <summary>Presses controls that each lead to a further screen, and reads the first-visit hints on the way.</summary>
    public bool Open(params string[] doors) => Array.TrueForAll(doors, door => Open(() => Find(door)));

    /// <inheritdoc cref="Open(string[])"/>
    public bool Open(Func<SceneObject?> door)
    {
        if (!Press(door, static () => (InputManager.Screens.LastOrDefault(), Depth))) return false;
        run.Play(PanelSeconds);
        ReadHints();
        return true;
    }

    public bool OpenPage(eTabMenuType page) => LobbyUI.BottomTab!.SelectedTab == page || Open(() => Reach(LobbyUI.TabButton(page)?.Object));

    public bool Choose(string tab) => Choose(Find(tab)?.GetInParents<Tab>());

    public bool Choose(Tab? tab)
    {
        if (tab is null || tab.IsChosen) return tab is not null;
        if (!Press(() => Reach(tab.Object), () => tab.IsChosen)) return false;
        run.Play(PanelSeconds);
        return true;
    }

    /// <summary>Closes what a screen shows over itself on opening: first-visit hints, and the reward of a season that has ended.</summary>
    public void ReadHints()
    {
        for (int pages = 0; pages < MaxRepeats && (TurnPage() || CloseSeasonReward()); pages++) { }
    }

    /// <summary>Presses a control that claims or buys something, and closes what that opens.</summary>
    public bool Use(string control) => Use(() => Find(control));

    /// <inheritdoc cref="Use(string)"/>
    public bool Use(Func<SceneObject?> find) =>
        find() is { } control && Use(() => Reach(control), () => (Possessions(), Depth, control.IsActive, WordsIn(control.Parent!)));

    /// <inheritdoc cref="Use(string)"/>
    public bool Use<T>(Func<SceneObject?> find, Func<T> changed, Func<bool>? holdsUntil = null)
    {
        int depth = Depth;
        if (!Press(find, changed, holdsUntil)) return false;
        Successes++;
        CloseDownTo(depth);
        return true;
    }

    /// <summary>Uses these controls until none of them is left.</summary>
    public void UseAll(params string[] controls)
    {
        for (int uses = 0; uses < MaxRepeats && Array.Exists(controls, Use); uses++) { }
    }

    /// <summary>Taps a product's button, which may refuse, and closes what that opens.</summary>
    public void TryBuy(SceneObject? button, eCurrencyType price)
    {
        var (depth, held) = (Depth, ItemSystem.GetAmount((int)price));
        if (!TryTap(button)) return;
        CloseDownTo(depth);
        if (ItemSystem.GetAmount((int)price) < held) Successes++;
    }

    /// <summary>Holds a repeating button for as long as another level is wanted.</summary>
    public bool Raise(Func<SceneObject?> find, Func<int> level, Func<bool> wantsMore) =>
        wantsMore() && Use(() => wantsMore() ? find() : null, level, () => !wantsMore());

    /// <summary>Plays the current dungeon and any tutorial to their end, takes what a popup offers, and closes all.</summary>
    public void GoBackToTheFight()
    {
        for (int tries = 0; Adventurer.IsAway || TutorialManager.IsPlaying || IsAnythingOpen || Depth > 0; tries++)
        {
            if (tries == MaxScreens) throw Stuck("There is no way back to the fight");
            if (TutorialManager.CurPlayingTutorial is { } script) Follow(script);
            else if (Adventurer.IsAway) PlayBattle();
            else if (!TakeOfferedReward()) CloseOne();
        }
    }

    /// <summary>Lets the hero fight away from the main stage, takes the first card of each choice, and closes the result.</summary>
    void PlayBattle()
    {
        for (double end = Time.RealTotal + LongestFight; Adventurer.IsAway; run.Play(.5))
        {
            if (Time.RealTotal > end) throw Stuck($"The battle {InGameManager.BattleMode} stays in state {InGameManager.Battle?.State}");
            if (TutorialManager.CurPlayingTutorial is { } script) Follow(script);
            else if (InGameManager.BattleMode == eBattleMode.SCENARIO && !StoryReader.IsOver) new StoryReader(run).ReadToTheEnd();
            else if (PopupManager.GetOpened<PopupMonsterCardDungeonCardSelect>() is not null) _ = TryTap("listCell") && TryTap("goConfirmOn");
            else if (PopupManager.TopEscapablePopup is not null && !InGameManager.isChaingingBattleMode) CloseOne();
        }
    }

    void Follow(TutorialBase script)
    {
        history.Note($"tutorial {script.tutorialType}");
        new TutorialFollower(run).Follow(script);
    }

    bool TakeOfferedReward()
    {
        if (PopupManager.IsOpened(ePopupType.OFFLINE_REWARD)
            && Press(IsKeen ? "btnGetWithAd" : "btnGetNow", static () => PopupManager.IsOpened(ePopupType.OFFLINE_REWARD))) history.Note("offline reward");
        else if (PopupManager.IsOpened(ePopupType.ATTENDANCE)
            && Press("goClaimBtn", static () => PDManager.Data.Profile.AttendanceData.IsReward)) history.Note("attendance");
        else return false;
        Successes++;
        return true;
    }

    void CloseDownTo(int depth)
    {
        run.Play(PanelSeconds);
        for (int tries = 0; (Depth > depth || !IsNetworkIdle) && !TutorialManager.IsPlaying && !Adventurer.IsAway; tries++)
        {
            if (tries == MaxScreens) throw Stuck("A screen does not close");
            if (!IsNetworkIdle) run.Play(PanelSeconds);
            else if (!TakeOfferedReward()) CloseOne();
        }
    }

    void CloseOne()
    {
        if (TurnPage()) return;
        if (Depth > 0) Mouse.Back();
        run.Play(.3);
    }

    bool CloseSeasonReward()
    {
        if (PopupManager.TopEscapablePopup is not (PopupBossRaidSeasonReward or PopupMartialArtsSeasonReward or PopupGuildRankingSeasonReward)) return false;
        history.Note($"season reward in {PopupManager.TopEscapablePopup.GetType().Name}");
        run.Play(1);
        Mouse.Back();
        run.Play(PanelSeconds);
        return true;
    }

    bool TurnPage() =>
        Shown<Button>().Find(button => PageTurners.Contains(button.Object.Name) && Mouse.Reaches(button.Object)) is { } found && TryTap(found.Object);

    TimeoutException Stuck(string what) => new(Describe(what));

    string Describe(string what) => $"{what} ({Player.Standing}). Open: {OpenScreens}. Controls: {string.Join(", ", Mouse.Controls)}";

    static string WordsIn(SceneObject element) => string.Join('|', element.GetAllBelow<Label>().Select(static label => label.Text));

    /// <summary>A hash of all amounts but those of the loot.</summary>
    static int Possessions()
    {
        var hash = new HashCode();
        foreach (var item in SpecCall.GetAllItem())
            if (item.main_type is eItemMainType.CURRENCY or eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET
                && !Loot.Contains((eCurrencyType)item.id))
                hash.Add(ItemSystem.GetAmount(item));
        return hash.ToHashCode();
    }
}
