using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>
/// Plays as an attentive newcomer does: he follows the guide and its arrows, and now and then looks where badges are lit. He only
/// presses controls, and throws when one of them doesn't do what it says.
/// </summary>
public sealed class Player(GameRun run)
{
    const string GuideBar = "guideMissionUI/rtBody";
    const double SecondsBetweenChores = 30, SecondsBetweenQuestions = 12, SecondsOfGathering = 60;

    /// <summary>Enough for the pause before a free draw.</summary>
    const double SecondsForAnAnswer = 8;

    const int MostDraws = 30;

    /// <summary>What he trains, and how much more a level of it is worth to him than one of the least.</summary>
    static readonly Dictionary<eStat, int> Tastes = new()
    {
        [eStat.atk_power] = 8, [eStat.max_hp] = 4, [eStat.hp_regen] = 1, [eStat.critical_rate] = 2, [eStat.critical_damage_rate] = 2,
    };

    double nextChores, nextQuestion, nextTry;

    static PlayerData Data => PDManager.Data;
    static PlayerGuideMission Guide => Data.GuideMission;
    static long Gems => ItemSystem.GetAmount((int)eCurrencyType.GEM);
    static double Power => InGameManager.Hero!.StatModule.GetTotalPower();
    static bool IsBeaten => StageBattleController.StageClimbType == eStageClimbType.LOOP;
    static bool IsSentToFight => Guide.HasGuideMission() && Guide.Type is eMissionType.STAGE_CLEAR or eMissionType.KILL_BOSS;

    /// <summary>Equipping the best gear now could take away the weapon that the guide asks for.</summary>
    static bool IsLearningAWeapon => Guide.Type is eMissionType.WEAPON_SWITCH or eMissionType.USE_SPEAR_SKILL or eMissionType.USE_SHAN_SKILL
        or eMissionType.EQUIP_WEAPON_SPEAR or eMissionType.EQUIP_WEAPON_SHAN;

    static bool IsAnythingOpen => PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed;

    Mouse Mouse => run.Mouse;

    /// <summary>A lost duel pays nothing, so after each he gathers gold for a while.</summary>
    bool IsGathering => IsBeaten && Time.RealTotal < nextTry;

    /// <summary>The control at which an arrow of the guide points.</summary>
    SceneObject? Pointed => run.Loop.Scene.Root.GetAllBelow<GuidePointer>().Where(static arrow => arrow.IsActivated)
        .Select(arrow => Mouse.ControlsIn(arrow.bindedRoot!).FirstOrDefault()).FirstOrDefault(static control => control is not null);

    /// <summary>One line on how far he is.</summary>
    public static string Standing =>
        $"stage {Data.Stage.BestStage}, level {Data.Level.Level}, power {Power:N0}, guide mission {Guide.Id}, " +
        $"{Data.Weapon.DicItems.Values.Count(static weapon => weapon.Unlocked)} weapons, {Gems} gems";

    /// <summary>Ends in the fight, with nothing open; that may take a little longer.</summary>
    public void PlayFor(double seconds)
    {
        for (double end = Time.RealTotal + seconds; Time.RealTotal < end; run.Play(1))
        {
            GoBackToTheFight();
            if (!IsBeaten) nextTry = Time.RealTotal + SecondsOfGathering;
            bool asks = Time.RealTotal >= nextQuestion && !(IsGathering && IsSentToFight);
            if (Guide.HasGuideMission() && (Guide.Done || asks)) FollowGuide();
            else if (Time.RealTotal >= nextChores) DoChores();
        }
        GoBackToTheFight();
    }

    /// <summary>Taps the bar, then whatever an arrow points at.</summary>
    public void FollowGuide()
    {
        if (Guide.Done)
        {
            if (Press(GuideBar, static () => Guide.Id)) nextQuestion = 0;
            return;
        }
        if (!TryTap(GuideBar)) return;
        nextQuestion = Time.RealTotal + SecondsBetweenQuestions;

        run.Play(.5);
        for (int taps = 0; taps < 6 && Pointed is { } control; taps++)
        {
            if (control.GetInParents<CellTrainView>() is { } training) TrainTo(training, Guide.Max);
            else Mouse.Tap(control);
            run.Play(.5);
        }
        GoBackToTheFight();
    }

    public void DoChores()
    {
        if (IsLit("MENU/ATTENDANCE") && TryTap("btnMenu")) Visit("btnAttendance", () => { });
        if (IsLit("HUD/QUEST")) Visit("btnQuest", ClaimQuests);
        if (IsLit("SUMMON") || MayDraw()) Visit("BottomTab_SUMMON".Localize(), Summon);
        if (IsLit("HERO") && !IsLearningAWeapon) Visit("BottomTab_HERO_INFO".Localize(), Dress);
        if (IsLit("HUD/ALBUM")) Visit("btnAlbum", () => Press("goQuickOn", () => Power));
        if (IsLit("GROWTH")) Visit("BottomTab_GROWTH".Localize(), Train);
        if (IsBeaten && !IsGathering && (TryTap("btnBossSummon") || TryTap("btnNextStage"))) run.Play(1);
        nextChores = Time.RealTotal + SecondsBetweenChores;
    }

    /// <summary>Takes what a popup offers, and closes all.</summary>
    void GoBackToTheFight()
    {
        if (Adventurer.IsAway) PlayDungeon();
        for (int tries = 0; TutorialManager.IsPlaying || IsAnythingOpen || Mouse.Find("menuSet") is not null; tries++)
        {
            if (TutorialManager.IsPlaying)
            {
                new TutorialFollower(run).Follow();
                continue;
            }
            if (tries == 20) throw new TimeoutException($"There is no way back to the fight: {string.Join(", ", Mouse.Controls)}");
            if (!Press("btnGetNow", () => Data.Level.Exp) && !Press("goClaimBtn", () => Data.Profile.AttendanceData.IsReward))
                Mouse.Back();
            run.Play(.3);
        }
    }

    void PlayDungeon()
    {
        var adventurer = new Adventurer(run);
        adventurer.Fight();
        adventurer.ComeBack();
    }

    void Visit(string door, Action errand)
    {
        if (!Press(door, static () => IsAnythingOpen)) return;
        run.Play(.4);
        errand();
        GoBackToTheFight();
    }

    void ClaimQuests()
    {
        if (Mouse.Find("PopupQuest") is not { } popup) return; // another popup has come over it
        foreach (var page in Mouse.ControlsIn(popup.FindBelow("tabGroup")!).ToList())
        {
            Mouse.Tap(page);
            Press("goClaimAll", Treasure);
            while (Press("goButtonClaim", Treasure)) run.Play(.5);
            TryTap("dailyQuestProgressView/sliderProgress");
            run.Play(.5);
            if (Mouse.Find("PopupQuest") is null) return;
        }
    }

    /// <summary>He keeps the gems for the guide's next draw while it still asks for some.</summary>
    static bool MayDraw() => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON) && Gems >= (Guide.Id < 42 ? 900 : 450);

    void Summon()
    {
        TryTap("Summon_Tab_EQUIPMENT".Localize());
        Draw("listButtonSummonAd");
        if (MayDraw()) Draw("PopupSummon_Summon_Count".Localize(MostDraws));
    }

    void Draw(string button)
    {
        if (!Press(button, static () => PopupManager.IsOpened(ePopupType.REWARD))) return;
        run.Play(3);
        ClosePopups();
    }

    void Dress()
    {
        string[] offers = ["goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonAutoEquip"];
        while (Array.Exists(offers, offer => Press(offer, () => Mouse.Find(offer) is null)))
        {
            run.Play(1);
            ClosePopups();
        }
    }

    void ClosePopups() => Expect(() =>
    {
        new TutorialFollower(run).Follow();
        if (PopupManager.StackCount > 0) Mouse.Back();
        return PopupManager.StackCount == 0;
    }, "the end of the popups");

    void Train()
    {
        new Outfitter(run).OpenView(eGrowthViewType.TRAIN);
        var rows = run.Loop.Scene.Root.GetAllBelow<CellTrainView>().Where(static row => Tastes.ContainsKey(row.Data.StatType) && row.Data.CanUnlock());
        for (int presses = 0; presses < 8; presses++)
        {
            var best = rows.MinBy(static row => row.Data.UpgradeCost / (double)Tastes[row.Data.StatType]);
            if (best is not { Data.CanUpgrade: true }) return;
            TrainTo(best, best.Data.Level + 1);
        }
    }

    void TrainTo(CellTrainView row, int level)
    {
        var (training, button) = (row.Data, row.Object.FindBelow("buttonTrain")!);
        for (int presses = 0; presses < 8 && training.Level < level && training.CanUpgrade && button.IsActive; presses++)
        {
            Mouse.ScrollTo(button);
            bool isFarToGo = level - training.Level > 1 || training.UpgradeCost * 30 < GoldFor(training);
            Press(() => Mouse.Reaches(button) ? button : null, () => training.Level, isFarToGo ? .7 : 0);
        }
    }

    /// <summary>All currencies together, but for the gold that never stops coming in.</summary>
    static long Treasure() => SpecCall.GetAllItem()
        .Where(static item => item is { main_type: eItemMainType.CURRENCY, id: not (int)eCurrencyType.GOLD }).Sum(ItemSystem.GetAmount);

    static long GoldFor(TrainData training) => ItemSystem.GetAmount(training.Spec.material_item_id);

    bool Press<T>(string control, Func<T> changed) => Press(() => Mouse.Find(control), changed, heldFor: 0);

    /// <summary>
    /// False when there is no such control, or no longer: a boss or a defeat may take it from under the finger. One that stays and
    /// does nothing, also when pressed again, is broken.
    /// </summary>
    bool Press<T>(Func<SceneObject?> find, Func<T> changed, double heldFor)
    {
        var before = changed();
        for (int presses = 0; find() is { } control; presses++)
        {
            if (TutorialManager.IsPlaying) return false;
            if (presses == 2) throw new InvalidOperationException($"{control} does nothing ({Standing}).");
            if (heldFor > 0) Mouse.Hold(control, heldFor);
            else Mouse.Tap(control);
            if (run.Within(SecondsForAnAnswer, () => !Equals(changed(), before))) return true;
        }
        return false;
    }

    bool TryTap(string control)
    {
        if (Mouse.Find(control) is not { } found) return false;
        Mouse.Tap(found);
        return true;
    }

    void Expect(Func<bool> isSo, string what) => run.Until(isSo, $"{what} ({Standing})", seconds: 15);

    static bool IsLit(string badge) => RedDotManager.GetRedDot(badge)!.value;
}
