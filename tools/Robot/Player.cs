using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>
/// Follows the guide and its arrows, calls the boss again after a defeat, and does the errands that are due in between. It only presses
/// controls, and throws when one of them doesn't do what it says.
/// </summary>
public sealed class Player
{
    const string GuideBar = "guideMissionUI/rtBody";
    const double SecondsBetweenQuestions = 12, LongestBetweenQuestions = 120, SecondsOfGathering = 60;

    /// <summary>Power that has grown by this factor since a defeat ends the wait for the next attempt.</summary>
    const double PromisingGrowth = 1.1;

    readonly GameRun run;
    readonly ScreenDriver driver;
    readonly Schedule schedule;
    double nextQuestion, questionPause = SecondsBetweenQuestions, nextTry, powerAtDefeat;

    /// <summary>A newcomer, who only trains, summons equipment, wears it and claims quests.</summary>
    public Player(GameRun run) : this(new ScreenDriver(run, new PlayLog())) { }

    /// <summary>A keen player, who uses every system that is open and takes all that is free.</summary>
    public Player(GameRun run, PlayLog history) : this(new ScreenDriver(run, history) { IsKeen = true }) { }

    internal Player(ScreenDriver driver, IEnumerable<Errand>? errands = null)
    {
        (this.driver, run) = (driver, driver.Run);
        List<Errand> list = [.. errands ?? Errands.All(driver).Where(errand => driver.IsKeen || errand.IsBasic)];
        driver.History.Errands.UnionWith(list.Select(static errand => errand.Name));
        schedule = new Schedule(driver, list);
    }

    /// <summary>Called in the main fight, before each action.</summary>
    public Action? BeforeAction { get; init; }

    static PlayerData Data => PDManager.Data;
    static PlayerGuideMission Guide => Data.GuideMission;
    static bool IsBeaten => StageBattleController.StageClimbType == eStageClimbType.LOOP;
    static bool IsSentToFight => Guide.HasGuideMission() && Guide.Type is eMissionType.STAGE_CLEAR or eMissionType.KILL_BOSS;

    public static double Power => InGameManager.Hero!.StatModule.GetTotalPower();

    /// <summary>The progress in one line.</summary>
    public static string Standing =>
        $"stage {Data.Stage.BestStage}, level {Data.Level.Level}, power {Power:N0}, guide mission {Guide.Id}, " +
        $"{Data.Weapon.DicItems.Values.Count(static weapon => weapon.Unlocked)} weapons, {ItemSystem.GetAmount((int)eCurrencyType.GEM)} gems";

    /// <summary>A lost duel pays nothing, so each is followed by a time of gathering gold.</summary>
    bool IsGathering => IsBeaten && Time.RealTotal < nextTry && Power < powerAtDefeat * PromisingGrowth;

    /// <summary>The control at which an arrow of the guide points.</summary>
    SceneObject? Pointed => run.Loop.Scene.Root.GetAllBelow<GuidePointer>().Where(static arrow => arrow.IsActivated)
        .Select(arrow => run.Mouse.ControlsIn(arrow.bindedRoot!).FirstOrDefault()).FirstOrDefault(static control => control is not null);

    /// <summary>Ends in the fight, with nothing open; that may take a little longer.</summary>
    public void PlayFor(double seconds)
    {
        for (double end = Time.RealTotal + seconds; Time.RealTotal < end; run.Play(.5))
        {
            driver.GoBackToTheFight();
            BeforeAction?.Invoke();
            // The power is that of the weapon in hand, and the hero switches all the time.
            if (!IsBeaten) (nextTry, powerAtDefeat) = (Time.RealTotal + SecondsOfGathering, Math.Max(powerAtDefeat, Power));
            else if (!IsGathering) TryAgain();

            bool asks = Time.RealTotal >= nextQuestion && !IsSentToFight;
            if (Guide.HasGuideMission() && (Guide.Done || asks)) FollowGuide();
            else schedule.DoNext(end - Time.RealTotal);
        }
        driver.GoBackToTheFight();
    }

    /// <summary>Taps the bar, then whatever an arrow points at.</summary>
    public void FollowGuide()
    {
        if (Guide.Done)
        {
            string mission = $"{Guide.Id} ({Guide.Type} {Guide.Spec!.value})";
            if (!driver.Press(GuideBar, static () => Guide.Id)) return;
            driver.History.Write($"guide mission {mission} claimed{(Guide.HasGuideMission() && Guide.Done ? "; the next is done on arrival" : "")}");
            (nextQuestion, questionPause) = (0, SecondsBetweenQuestions);
            return;
        }
        if (!driver.TryTap(GuideBar)) return;
        nextQuestion = Time.RealTotal + questionPause;
        questionPause = Math.Min(questionPause * 1.2, LongestBetweenQuestions);

        run.Play(.5);
        // No arrow points at the question whether a fine blessing may go.
        for (int taps = 0; taps < 6 && (Pointed ?? run.Mouse.Find("btnBlessAnyway")) is { } control; taps++)
        {
            if (control.GetInParents<CellTrainView>() is { } row) new GrowthErrands(driver).TrainUntil(row, () => row.Data.Level >= Guide.Max);
            else
            {
                // The automatic fight leaves the button free for less than a second between its own switches.
                if (control.GetInParents<ButtonWeaponSwitching>() is not null) run.Until(static () => InGameManager.Hero!.CanChangeWeapon(), "a weapon to switch to");
                run.Mouse.Tap(control);
            }
            run.Play(.5);
        }
        driver.GoBackToTheFight();
    }

    void TryAgain()
    {
        if (!driver.Press("btnBossSummon", static () => IsBeaten) && !driver.Press("btnNextStage", static () => IsBeaten)) return;
        driver.History.Retries++;
        driver.History.Write("tries again after a defeat");
    }
}
