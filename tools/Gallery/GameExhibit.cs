using System.Globalization;
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Net;
using Thornvale.Game.Services;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;
using Thornvale.GameData.Enums;
using Thornvale.Practice;
using Thornvale.Robot;

namespace Thornvale.Gallery;

/// <summary>
/// The game itself against a server of its own. The item is the player: "new", "rich" (late game, full inventory) or "none" for the
/// splash screen. The further words are done one after the other:
/// <code>
/// shot                  takes a picture; without any, one is taken at the end
/// play:10               lets the robot play for so many minutes, and prints the progress
/// wait:2.5              plays for so many seconds
/// watch:2.5             the same, but the last moments are drawn, as trails and after-images need it
/// tap:btnQuest          an element's name, a label's words, "outer/inner", or a place in the picture: tap:360,1200
/// hold:btnLevelUp:2     for so many seconds
/// drag:360,900:360,300  type:Rowan  back  hover:btnQuest
/// tab:GROWTH            popup:QUEST
/// offer:qvex_time_pan_pouch_money_1    starts that offer, with its time, and opens it
/// mode:GOLD             enters that battle mode
/// stage:42  guide:30  level:48  give:2:5000
/// dice:7                reseeds the random source, so that what follows is the same in every run
/// arm:hammer            takes up that weapon and turns on auto skills; before "stage"
/// match:2:10            makes the hero so many times as strong and as tough as the stage asks for
/// heal  break           heals the hero; empties the boss's break gauge
/// boss                  calls the boss, and waits until its entrance has ended
/// reward:8  summoned:30  dungeon:3    the reward popup with so many cells;  bag  shows 300 cells
/// furnish  reveal       gives costumes, pets, a guardian and materials; plays the reveal of five costumes
/// dream                 enters the dream, which opens after stage:541
/// guild:Unlock  guild:Found:Wrens      a step of GuildPlayer
/// sample:odds           one of Samples.Screens
/// tutorial:TRAIN        plays that tutorial and takes a picture of each step; "tutorial" lets "play" meet them all
/// story:3               plays that chapter, or with 0 the prologue, and takes a picture every two seconds
/// away:90               comes back after so many minutes
/// days:7                moves the clock of game and server ahead
/// toast:Words:NORMAL    unplug: stops the server, and asks it
/// controls              prints all that can be pressed now
/// </code>
/// </summary>
public sealed class GameExhibit : Exhibit
{
    Machine machine = null!;
    GameRun run = null!;
    FastForward shortcut = null!;

    public override IReadOnlyList<float> Moments => [];

    public override IEnumerable<string> Items(ContentFolder content) => ["new", "rich", "none"];

    public override Loop MakeLoop()
    {
        machine = new Machine();
        run = new GameRun(machine);
        shortcut = new FastForward(machine, run);
        return run.Loop;
    }

    public override void Show(Loop loop, ExhibitRequest request)
    {
        using var _ = machine;
        PlayerSettings.Language.Value = request.Language;
        run.HasTutorials = request.Rest.Contains("tutorial");
        run.HasPrologue = request.Rest.Contains("story:0");
        if (request.Item == "none") Startup.Run();
        else run.Enter();
        PopupAttendance.dailyShow = true; // or it would open over every picture
        if (request.Item == "rich") shortcut.Enrich();
        run.Play(1);

        foreach (string word in request.Rest.Any(static word => word == "shot" || word.StartsWith("tutorial:") || word.StartsWith("story:")) ? request.Rest : [.. request.Rest, "shot"])
            if (!Try(word, request)) break;
    }

    void ShowStory(int order, ExhibitRequest request)
    {
        const double interval = 2;
        var reader = new StoryReader(run) { ReadingTime = 1 };
        if (order > 0) reader.Jump(order);
        double next = 0;
        reader.ReadUntil(() =>
        {
            if (Time.RealTotal < next) return StoryReader.IsOver;
            next = Time.RealTotal + interval;
            Do(["shot"], request);
            return false;
        });
    }

    /// <summary>A failed step still produces a picture.</summary>
    bool Try(string word, ExhibitRequest request)
    {
        bool isDone = Guard.Run(() => Do(word.Split(':'), request));
        if (!isDone) Do(["shot"], request);
        return isDone;
    }

    void Do(string[] words, ExhibitRequest request)
    {
        var hand = run.Mouse;
        switch (words)
        {
            case ["shot"]: run.Step(draw: true); request.TakePicture(); break;
            case ["play", var minutes]:
                new Player(run).PlayFor(60 * Number(minutes));
                Console.WriteLine($"{Time.RealTotal / 60:0.0} min: {Player.Standing}");
                break;
            case ["wait", var seconds]: run.Play(Number(seconds)); break;
            case ["watch", var seconds]: Watch(Number(seconds)); break;
            case ["tap", var what] when Place(what) is { } place: hand.Tap(place); break;
            case ["tap", var what]: hand.Tap(what); break;
            case ["hold", var what, var seconds]: hand.Hold(what, Number(seconds)); break;
            case ["drag", var from, var to]: hand.Drag(Place(from)!.Value, Place(to)!.Value); break;
            case ["hover", var what]: hand.Hover(what); break;
            case ["type", var text]: hand.Type(text); break;
            case ["story", var order]: ShowStory(int.Parse(order, CultureInfo.InvariantCulture), request); break;
            case ["tutorial"]: break;
            case ["tutorial", var type]: PlayTutorial(Enum.Parse<eTutorialType>(type), request); break;
            case ["back"]: hand.Back(); break;
            case ["tab", var tab]: LobbyUI.SelectTab(Enum.Parse<eTabMenuType>(tab)); run.Play(.5); break;
            case ["popup", var popup]: PopupManager.Show(Enum.Parse<ePopupType>(popup)); run.Play(.5); break;
            case ["offer", var product]: Offer(Enum.Parse<eProductID>(product)); break;
            case ["mode", var mode]: Enter(Enum.Parse<eBattleMode>(mode)); break;
            case ["stage", var stage]: FastForward.GoToStage((int)Number(stage)); break;
            case ["guide", var mission]: FastForward.GoToMission((int)Number(mission)); break;
            case ["give", var item, var amount]: shortcut.Give((int)Number(item), (long)Number(amount)); break;
            case ["reward" or "summoned" or "dungeon", var count]: Samples.OpenRewards(words[0], (int)Number(count)); break;
            case ["sample", var name]: Samples.Screens[name](); run.Play(1); break;
            case ["level", var level]: FastForward.GoToLevel((int)Number(level)); break;
            case ["dice", var seed]: (Dice.Rules, Dice.Looks) = (new Dice((int)Number(seed)), new Dice(0)); break;
            case ["arm", var weapon]: FightExhibit.Arm(weapon); Sandbox.TurnAutoOn(); break;
            case ["match", var attack, var health]: Sandbox.MatchStage(Number(attack), Number(health)); break;
            case ["heal"]: InGameManager.Hero!.Heal(InGameManager.Hero.StatModule.Parameter.MaxHp); break;
            case ["break"]: ((IBreakGauge)InGameManager.Battle!).TryAddBreakPoint(int.MaxValue); break;
            case ["boss"]: MeetBoss(); break;
            case ["furnish"]: GrowthScreens.Furnish(); break;
            case ["reveal"]: GrowthScreens.Reveal(); break;
            case ["dream"]: new Dreamer(run).FallAsleep(); break;
            case ["guild", var step, .. var argument]: new GuildPlayer(run).Do(step, string.Concat(argument)); break;
            case ["days", var days]: machine.Clock.Pass(TimeSpan.FromDays(Number(days))); run.Play(2); break;
            case ["bag"]: Samples.OpenBag(); break;
            case ["away", var minutes]: shortcut.ComeBack((long)Number(minutes)); break;
            case ["toast", var text, var kind]: PopupManager.ShowToast(text, Enum.Parse<eToastType>(kind)); run.Play(.4); break;
            case ["unplug"]: Unplug(); break;
            case ["controls"]: foreach (var control in hand.Controls) Console.WriteLine(Describe(control)); break;
            default: throw new ArgumentException($"'{string.Join(':', words)}' is not understood. 'Gallery game' lists what is.");
        }
    }

    void PlayTutorial(eTutorialType type, ExhibitRequest request)
    {
        var follower = new TutorialFollower(run)
        {
            Reading = (_, _) =>
            {
                run.Play(.5);
                Do(["shot"], request);
            },
        };
        follower.Follow(new TutorialSetup(machine, run).Trigger(type));
        new Player(run).PlayFor(0);
    }

    /// <summary>By the controls, or directly while none lead there yet.</summary>
    void Enter(eBattleMode mode)
    {
        if (!Pathfinder.Knows(mode))
        {
            if (Enum.TryParse(mode.ToString(), out eDungeonType dungeon)) PDManager.Data.Dungeon.GetDungeon(dungeon).SetLastEnteredStage(1);
            InGameManager.EnterBattleMode(mode);
        }
        else if (!new Pathfinder(run).TryEnter(mode)) throw new InvalidOperationException($"This player can't enter {mode}: it is locked (put stage:N before it), or no entry is left.");
        run.Until(static () => InGameUI.IsFighting, "the fight");
    }

    void Offer(eProductID product)
    {
        Shopper.Unlock(product);
        ProductInfoProposalSystem.Instance!.AddProductId(product, force: true);
        run.Play(.5);
    }

    void Unplug()
    {
        machine.StopServer();
        _ = NetworkManager.RequestGetHardCurrency();
        run.Until(() => PopupManager.IsOpened(ePopupType.NETWORK_ERROR), "the trouble");
        run.Play(.5);
    }

    void Watch(double seconds)
    {
        const double maxDrawn = .3;
        run.Play(seconds - maxDrawn);
        for (int left = (int)(Math.Min(seconds, maxDrawn) * Loop.FramesPerSecond); left > 0; left--) run.Step(draw: left % 3 == 0);
    }

    void MeetBoss()
    {
        _ = FightExhibit.CallBoss();
        run.Until(() => InGameManager.Battle!.State == eBattleState.BATTLE
            && UnitSpawner.ListAlivedEnemy.Exists(unit => unit.UnitType == eUnitType.BOSS), "the boss");
    }

    static string Describe(SceneObject control)
    {
        var middle = control.Rect!.InWorld.At(new Vector2(.5f));
        return $"{middle.X,4:0},{Rendering.ViewSize.Y - middle.Y,-5:0} {control.Parent?.Name}/{control.Name}  {control.GetBelow<Label>()?.Text}";
    }

    /// <summary>Picture coordinates start at the upper edge.</summary>
    static Vector2? Place(string text) => text.Split(',') is [var x, var y] && float.TryParse(x, out float left) && float.TryParse(y, out float top)
        ? new Vector2(left, Rendering.ViewSize.Y - top) : null;

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
