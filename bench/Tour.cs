using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Services;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Options;
using Thornvale.Game.Ui.Popups;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>
/// Opens every page and popup: by one control of each kind on each screen, then the samples, then by type what is left. The fight
/// stands still meanwhile.
/// </summary>
sealed class Tour(GameRun game, BenchPlayer player)
{
    const int DeepestScreen = 5;

    /// <summary>They lead out of the game or hold it, so the tour hides them itself.</summary>
    static readonly ePopupType[] Blocking =
        [ePopupType.REVIEW, ePopupType.NETWORK_ERROR, ePopupType.UPDATE_FORCE, ePopupType.UNDER_MAINTENANCE, ePopupType.LOADING];

    static readonly HashSet<string> NotPressed = [.. FeatureScreens.All.SelectMany(static feature => feature.NotPressed), "btnBackdrop", "btnClose"];

    readonly HashSet<string> pressed = [];
    readonly HashSet<ePopupType> seen = [];

    /// <summary>Draws every frame of an opening, as a display does. Otherwise each screen is drawn once, and its time means little.</summary>
    public bool IsWatched { get; init; }

    /// <summary>The slowest frame in milliseconds while each screen or tab opened, drawing included.</summary>
    public Dictionary<string, double> Openings { get; } = [];

    public IEnumerable<ePopupType> Unseen => PopupAttribute.All.Keys.Except(seen);

    static Place Here => new(InputManager.Screens.LastOrDefault(), InputManager.Screens.Count(), PopupManager.StackCount);

    public void Run()
    {
        player.Leave();
        PressAll(default, GoHome);
        foreach (var (name, open) in Samples.Screens) Visit(name, open);
        Visit("guild raid result", GuildScreens.OpenRaidResult);
        Visit("guild season reward", GuildPlayer.ShowSeasonReward);
        var onlyRead = FeatureScreens.All.SelectMany(static feature => feature.OnlyRead).ToDictionary();
        foreach (var type in PopupAttribute.All.Keys)
        {
            if (seen.Contains(type)) continue;
            var open = onlyRead.GetValueOrDefault(type) ?? (() => PopupManager.Show(type));
            if (onlyRead.ContainsKey(type) || Blocking.Contains(type)) Glance(type, open);
            else Visit(type.ToString(), open);
        }

        player.Enter(eBattleMode.DREAM);
        PressAll(default, GoHome);
        player.Leave();
    }

    bool GoHome()
    {
        HidePopups();
        return true;
    }

    void Visit(string name, Action open)
    {
        var from = Here;
        Note(name, Measure(open, isTap: false));
        if (Here != from) Explore(from, open);
        HidePopups();
    }

    void Glance(ePopupType type, Action open)
    {
        Note(type.ToString(), Measure(open, isTap: false));
        // Those that lead out of the game stop its time for good.
        NetworkManager.NetworkNotFineCount = 0;
        HidePopups();
    }

    /// <summary>Also those that take no back key, or only after an animation.</summary>
    void HidePopups()
    {
        // Some open the next one when they close.
        for (int i = 0; i < DeepestScreen; i++)
        {
            foreach (var type in PopupAttribute.All.Keys.Where(PopupManager.IsOpened)) PopupManager.Hide(type);
            game.Play(1);
            if (GoBackTo(default)) return;
        }
        throw new InvalidOperationException($"The tour cannot leave {Here}.");
    }

    void Explore(Place from, Action open)
    {
        var place = Here;
        if (place.Screen != from.Screen) PressAll(place, Reopen);
        GoBackTo(from);

        bool Reopen()
        {
            if (!GoBackTo(from)) return false;
            open();
            game.Play(.6);
            return Here == place;
        }
    }

    void PressAll(Place place, Func<bool> reopen)
    {
        while (Here == place || reopen() && Here == place)
        {
            var screen = place.Screen ?? game.Loop.Scene.Root;
            // A page's controls come before the tabs that replace them.
            var control = game.Mouse.ControlsIn(screen).Where(MayBePressed).OrderBy(IsTab).FirstOrDefault(control => !pressed.Contains(KeyOf(screen, control)));
            if (control is null) return;
            pressed.Add(KeyOf(screen, control));
            double took = Measure(() => game.Mouse.Tap(control), isTap: true);
            bool isDeeper = Here.Depth > place.Depth || Here.Popups > place.Popups;
            if (isDeeper || IsTab(control)) Note(isDeeper && Here.Screen is { } opened && opened != screen ? opened.Name : KeyOf(screen, control), took);
            if (isDeeper) Explore(place, () => TapIfReachable(control));
        }
    }

    void TapIfReachable(SceneObject control)
    {
        if (game.Mouse.Reaches(control)) game.Mouse.Tap(control);
    }

    /// <param name="isTap">A tap plays frames of its own, in one of which the screen opens.</param>
    double Measure(Action open, bool isTap)
    {
        TimeManager.SetBaseTimeScale(0);
        int usual = game.FramesPerPicture;
        if (IsWatched)
        {
            // What the screen leaves in view has been loaded before it opens.
            game.Step(draw: true);
            game.FramesPerPicture = 1;
        }
        game.SlowestFrame = default;
        long start = Stopwatch.GetTimestamp();
        open();
        var took = isTap ? default : Stopwatch.GetElapsedTime(start);
        game.Play(.6);
        game.FramesPerPicture = usual;
        game.Step(draw: true);
        seen.UnionWith(PopupAttribute.All.Keys.Where(PopupManager.IsOpened));
        return (took + game.SlowestFrame).TotalMilliseconds;
    }

    void Note(string name, double opening)
    {
        Openings[name] = Math.Max(opening, Openings.GetValueOrDefault(name));
        if (IsWatched) Console.Error.WriteLine($"{name}: {opening:0} ms");
    }

    bool GoBackTo(Place place)
    {
        for (int i = 0; i < DeepestScreen && Here != place && Here.Screen is not null; i++)
        {
            game.Mouse.Back();
            game.Play(.6);
        }
        return Here == place;
    }

    static string KeyOf(SceneObject screen, SceneObject control) =>
        $"{screen.Name}/{control.Name}{(control.Get<Tab>() is { } tab ? $" {control.Parent!.Name} {tab.Number}" : "")}";

    static bool IsTab(SceneObject control) => control.Get<Tab>() is { IsEnabled: true };

    /// <summary>The tour confirms nothing, stays in one language and leaves the hero alone.</summary>
    static bool MayBePressed(SceneObject control) => !NotPressed.Contains(control.Name) && control.Get<Tab>() is not { IsChosen: true }
        && control.GetInParents<PopupCommon>() is null && control.GetInParents<PopupOptionLanguage>() is null && control.GetInParents<InGameUI>() is null;

    /// <param name="Screen">Null for the main screen.</param>
    readonly record struct Place(SceneObject? Screen, int Depth, int Popups);
}
