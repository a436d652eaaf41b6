using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>
/// Follows the guide and its arrows, calls the boss again after a defeat, and does the errands that are due in between. He only presses
/// controls, and throws when one of them doesn't do what it says.
/// </summary>
public sealed class Player
{
    const string GuideBar = "guideMissionUI/rtBody";
    const double SecondsBetweenQuestions = 12, LongestBetweenQuestions = 120, SecondsOfGathering = 60;

    /// <summary>After this much growth he tries the boss again without waiting.</summary>
    const double PromisingGrowth = 1.1;

    readonly GameRun run;
    readonly Hand hand;
    readonly Schedule schedule;
    double nextQuestion, questionPause = SecondsBetweenQuestions, nextTry, powerAtDefeat;

    /// <summary>A newcomer, who only trains, summons equipment, wears it and claims his quests.</summary>
    public Player(GameRun run) : this(new Hand(run, new Diary())) { }

    /// <summary>A keen player, who uses every system that is open and takes all that is free.</summary>
    public Player(GameRun run, Diary diary) : this(new Hand(run, diary) { IsKeen = true }) { }

    internal Player(Hand hand, IEnumerable<Errand>? errands = null)
    {
        (this.hand, run) = (hand, hand.Run);
        List<Errand> list = [.. errands ?? Errands.All(hand).Where(errand => hand.IsKeen || errand.IsBasic)];
        hand.Diary.Plans.UnionWith(list.Select(static errand => errand.Name));
        schedule = new Schedule(hand, list);
    }

    /// <summary>Called in the main fight, before each thing that he does.</summary>
    public Action? Pausing { get; init; }

    static PlayerData Data => PDManager.Data;
    static PlayerGuideMission Guide => Data.GuideMission;
    static bool IsBeaten => StageBattleController.StageClimbType == eStageClimbType.LOOP;
    static bool IsSentToFight => Guide.HasGuideMission() && Guide.Type is eMissionType.STAGE_CLEAR or eMissionType.KILL_BOSS;

    public static double Power => InGameManager.Hero!.StatModule.GetTotalPower();

    /// <summary>One line on how far he is.</summary>
    public static string Standing =>
        $"stage {Data.Stage.BestStage}, level {Data.Level.Level}, power {Power:N0}, guide mission {Guide.Id}, " +
        $"{Data.Weapon.DicItems.Values.Count(static weapon => weapon.Unlocked)} weapons, {ItemSystem.GetAmount((int)eCurrencyType.GEM)} gems";

    /// <summary>A lost duel pays nothing, so after each he gathers gold for a while.</summary>
    bool IsGathering => IsBeaten && Time.RealTotal < nextTry && Power < powerAtDefeat * PromisingGrowth;

    /// <summary>The control at which an arrow of the guide points.</summary>
    SceneObject? Pointed => run.Loop.Scene.Root.GetAllBelow<GuidePointer>().Where(static arrow => arrow.IsActivated)
        .Select(arrow => run.Mouse.ControlsIn(arrow.bindedRoot!).FirstOrDefault()).FirstOrDefault(static control => control is not null);

    /// <summary>Ends in the fight, with nothing open; that may take a little longer.</summary>
    public void PlayFor(double seconds)
    {
        for (double end = Time.RealTotal + seconds; Time.RealTotal < end; run.Play(.5))
        {
            hand.GoBackToTheFight();
            Pausing?.Invoke();
            if (!IsBeaten) (nextTry, powerAtDefeat) = (Time.RealTotal + SecondsOfGathering, Power);
            else if (!IsGathering) TryAgain();

            bool asks = Time.RealTotal >= nextQuestion && !IsSentToFight;
            if (Guide.HasGuideMission() && (Guide.Done || asks)) FollowGuide();
            else schedule.DoNext(end - Time.RealTotal);
        }
        hand.GoBackToTheFight();
    }

    /// <summary>Taps the bar, then whatever an arrow points at.</summary>
    public void FollowGuide()
    {
        if (Guide.Done)
        {
            string mission = $"{Guide.Id} ({Guide.Type} {Guide.Spec!.value})";
            if (!hand.Press(GuideBar, static () => Guide.Id)) return;
            hand.Diary.Write($"guide mission {mission} claimed{(Guide.HasGuideMission() && Guide.Done ? "; the next is done on arrival" : "")}");
            (nextQuestion, questionPause) = (0, SecondsBetweenQuestions);
            return;
        }
        if (!hand.TryTap(GuideBar)) return;
        nextQuestion = Time.RealTotal + questionPause;
        questionPause = Math.Min(questionPause * 1.2, LongestBetweenQuestions);

        run.Play(.5);
        for (int taps = 0; taps < 6 && Pointed is { } control; taps++)
        {
            if (control.GetInParents<CellTrainView>() is { } row) new GrowthErrands(hand).TrainUntil(row, () => row.Data.Level >= Guide.Max);
            else run.Mouse.Tap(control);
            run.Play(.5);
        }
        hand.GoBackToTheFight();
    }

    void TryAgain()
    {
        if (!hand.Press("btnBossSummon", static () => IsBeaten) && !hand.Press("btnNextStage", static () => IsBeaten)) return;
        hand.Diary.Retries++;
        hand.Diary.Write("tries again after a defeat");
    }
}
