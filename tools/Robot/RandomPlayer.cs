using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>
/// Taps, holds, drags, types and presses the back key at random, without waiting for animations or replies. Most taps go to the controls
/// that <see cref="Curiosity"/> prefers. The only thing it never does is confirm a logout, which abandons a guest's account by design.
/// </summary>
public sealed class RandomPlayer(int seed)
{
    const int LoggedActions = 40;

    /// <summary>Of controls with one path, such as tabs and the cells of a list, so many count as different.</summary>
    const int DistinctCells = 5;

    const string BackKey = "back";

    /// <summary>Most visits to a mode leave the HUD alone for this long, so that its battles also end by themselves.</summary>
    const double SecondsOfFighting = 70;

    static readonly string[] Texts = ["Wren", "FOXTAIL", "", " ", "<b>x</b>{0}%s'", "여우 불꽃 🦊", "-1", "99999999999", new('W', 300)];
    static readonly string[] LogoutButtons = ["PopupOption_LogOut_Common_Yes", "PopupOption_LogOut_Guest_Yes"];

    readonly Dice dice = new(seed);
    readonly Curiosity curiosity = new();
    readonly Queue<string> log = [];
    GameRun run = null!;
    BattleController? battle;
    double fightsUntil;

    /// <summary>The share of actions that follow the guide when it offers something, so that a new player gets somewhere.</summary>
    public int GuidedPercent { get; set; } = 5;

    public int Actions { get; private set; }
    public int ControlsPressed => curiosity.Tried;
    public SortedSet<ePopupType> Popups { get; } = [];
    public SortedSet<eBattleMode> Modes { get; } = [];
    public IEnumerable<string> LastActions => log;

    Loop Loop => run.Loop;

    static string Screen => InputManager.Screens.LastOrDefault()?.Name ?? $"{InGameManager.BattleMode}";

    /// <summary>Continues in a new run of the game, with what it has learned in the earlier ones.</summary>
    public void Join(GameRun game)
    {
        run = game;
        curiosity.Interrupt();
    }

    /// <summary>Adds a line to <see cref="LastActions"/>.</summary>
    public void Note(string what)
    {
        if (log.Count == LoggedActions) log.Dequeue();
        log.Enqueue($"{Time.RealTotal,7:0.00} {Screen}: {what}");
    }

    /// <summary>One action, which takes between a frame and a few seconds.</summary>
    public void Act()
    {
        Actions++;
        Observe();
        bool isChosen = false;
        switch (dice.Next(100))
        {
            case < 4: Press(AnyPlace(), "anywhere"); break;
            case < 7: Drag(AnyPlace(), AnyPlace()); break;
            case < 9: Back(); break;
            case < 50 when Loop.Touches.Focus is not null: Type(); break;
            case var lot when lot >= 100 - GuidedPercent && Guided() is { } control: Press(MiddleOf(control), control.Name); break;
            default: isChosen = TryChoose(); break;
        }
        if (!isChosen) curiosity.Interrupt();
        if (Loop.App.IsQuitting) return;
        // Sometimes the next action comes while a screen is still opening or closing.
        run.Play(dice.Next(6) == 0 ? dice.Next(0f, .1f) : dice.Next(.25f, .5f));
    }

    void Observe()
    {
        Popups.UnionWith(PopupAttribute.All.Keys.Where(PopupManager.IsOpened));
        if (!InGameManager.IsInitialized || InGameManager.Battle == battle) return;
        battle = InGameManager.Battle;
        Modes.Add(InGameManager.BattleMode);
        fightsUntil = Adventurer.IsAway && dice.Next(3) > 0 ? Time.RealTotal + SecondsOfFighting : 0;
    }

    SceneObject? Guided() => Loop.Scene.Root.GetAllBelow<GuidePointer>().Where(static arrow => arrow.IsActivated)
        .SelectMany(arrow => run.Mouse.ControlsIn(arrow.bindedRoot!)).FirstOrDefault() ?? run.Mouse.Find("guideMissionUI/rtBody");

    bool TryChoose()
    {
        if (Time.RealTotal < fightsUntil && PopupManager.StackCount == 0 && !StoryReader.IsTalking && dice.Next(10) > 0)
        {
            run.Play(1);
            return false;
        }

        string screen = Screen;
        var options = new Dictionary<string, List<Action>> { [$"{screen} {BackKey}"] = [Back] };
        foreach (var alike in run.Mouse.Controls.GroupBy(PathOf))
            foreach (var (index, control) in alike.Index())
                Offer($"{alike.Key} {index % DistinctCells}", path => Press(MiddleOf(control), path));
        foreach (var list in Loop.Scene.Root.GetAllBelow<ScrollView>().Where(list => list.IsRunning && list.Range != Vector2.Zero && run.Mouse.Reaches(list.Object)))
            Offer($"{PathOf(list.Object)} scroll", _ => Scroll(list));
        dice.Pick(options[curiosity.Choose([.. options.Keys], dice)])();
        return true;

        void Offer(string name, Action<string> action)
        {
            if (!options.TryGetValue(name, out var alike)) options[name] = alike = [];
            alike.Add(() => action(name));
        }
    }

    void Press(Vector2 place, string name)
    {
        int kind = dice.Next(20), presses = kind < 2 ? dice.Next(2, 5) : 1;
        double seconds = kind == 2 ? dice.Next(.5f, 2f) : .03;
        Note($"{(kind == 2 ? "hold" : $"{presses} x")} {name} at {place:0}");
        for (; presses > 0 && !IsAvoided(place); presses--)
        {
            Report(PointerAction.Down, place);
            run.Play(seconds);
            if (kind == 3) Back();
            Report(PointerAction.Up, place);
        }
    }

    void Scroll(ScrollView list)
    {
        var area = list.Object.Rect!.InWorld;
        if (dice.Next(2) == 0) Drag(area.At(AnyShare()), area.At(AnyShare()));
        else
        {
            Note($"wheel over {list.Object.Name}");
            Loop.Pointers.Report(new PointerEvent(PointerAction.Scroll, 0, area.Center, dice.Next(-8, 5)));
        }
    }

    void Drag(Vector2 from, Vector2 to)
    {
        if (IsAvoided(from)) return;
        Note($"drag from {from:0} to {to:0}");
        Report(PointerAction.Down, from);
        for (int frame = 1, frames = dice.Next(2, 30); frame <= frames; frame++) Report(PointerAction.Move, Vector2.Lerp(from, to, (float)frame / frames));
        Report(PointerAction.Up, to);
    }

    void Back()
    {
        Note(BackKey);
        Loop.Keys.Press(Key.Escape);
        run.Step();
    }

    void Type()
    {
        string text = dice.Pick(Texts);
        Note($"type '{text[..Math.Min(text.Length, 20)]}'");
        Loop.Keys.Press(Key.SelectAll);
        run.Step();
        Loop.Keys.Type(text);
        run.Step();
        Loop.Keys.Press(Key.Enter);
    }

    void Report(PointerAction action, Vector2 place)
    {
        Loop.Pointers.Report(new PointerEvent(action, 0, place));
        run.Step();
    }

    /// <summary>The question whether to quit comes up so often that it is mostly left by the back key.</summary>
    bool IsAvoided(Vector2 place)
    {
        if (Loop.Touches.Find(place)?.GetInParents<PopupCommon>() is not { } question) return false;
        return LogoutButtons.Any(Shows) || Shows("Input_Escape_ExitPopup_Title") && dice.Next(10) > 0;

        bool Shows(string key) => question.Object.GetAllBelow<Label>().Any(label => label.IsRunning && label.Text == key.Localize());
    }

    Vector2 AnyShare() => new(dice.Next(0f, 1f), dice.Next(0f, 1f));

    Vector2 AnyPlace() => AnyShare() * Engine.Drawing.Rendering.ViewSize;

    static Vector2 MiddleOf(SceneObject element) => element.Rect!.InWorld.Center;

    static string PathOf(SceneObject control)
    {
        List<string> names = [];
        for (var element = control; element.Parent is not null; element = element.Parent)
            if (element.Name is not ("Box" or "Row" or "Column" or "Image")) names.Insert(0, element.Name);
        return string.Join('/', names);
    }
}
