using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>
/// Plays as an attentive newcomer does: he follows the guide and its arrows, and now and then looks where badges are lit. He only
/// presses controls, and throws when one of them doesn't do what it says.
/// </summary>
public sealed class Player(GameRun run)
{
    const string GuideBar = "guideMissionUI/rtBody";
    const double SecondsBetweenChores = 30, SecondsBetweenQuestions = 12;

    /// <summary>What he trains, and how much more a level of it is worth to him than one of the least.</summary>
    static readonly Dictionary<eStat, int> Tastes = new()
    {
        [eStat.atk_power] = 8, [eStat.max_hp] = 4, [eStat.hp_regen] = 1, [eStat.critical_rate] = 2, [eStat.critical_damage_rate] = 2,
    };

    double nextChores, nextQuestion;

    static PlayerData Data => PDManager.Data;
    static PlayerGuideMission Guide => Data.GuideMission;
    static long Gems => ItemSystem.GetAmount((int)eCurrencyType.GEM);
    static double Power => InGameManager.Hero!.StatModule.GetTotalPower();

    Hand Hand => run.Hand;

    /// <summary>The control at which an arrow of the guide points.</summary>
    SceneObject? Pointed => run.Loop.Scene.Root.GetAllBelow<GuidePointer>().Where(static arrow => arrow.IsActivated)
        .Select(arrow => Hand.ControlsIn(arrow.bindedRoot!).FirstOrDefault()).FirstOrDefault(static control => control is not null);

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
            if (Guide.HasGuideMission() && (Guide.Done || Time.RealTotal >= nextQuestion)) FollowGuide();
            else if (Time.RealTotal >= nextChores) DoChores();
        }
        GoBackToTheFight();
    }

    /// <summary>Taps the bar, then whatever an arrow points at.</summary>
    public void FollowGuide()
    {
        var (mission, isDone) = (Guide.Id, Guide.Done);
        if (!TryTap(GuideBar)) return;
        if (isDone) Expect(() => Guide.Id != mission, "the next mission");
        nextQuestion = Time.RealTotal + (isDone ? 0 : SecondsBetweenQuestions);

        run.Play(.5);
        for (int taps = 0; taps < 6 && Pointed is { } control; taps++)
        {
            if (control.GetInParents<CellTrainView>() is { } training) TrainTo(training, Guide.Max);
            else Hand.Tap(control);
            run.Play(.5);
        }
        GoBackToTheFight();
    }

    public void DoChores()
    {
        bool isBeaten = StageBattleController.StageClimbType == eStageClimbType.LOOP;
        if (IsLit("MENU/ATTENDANCE") && TryTap("btnMenu")) Visit("btnAttendance", () => { });
        if (IsLit("HUD/QUEST")) Visit("btnQuest", ClaimQuests);
        if (IsLit("SUMMON") || MayDraw()) Visit("BottomTab_SUMMON".Localize(), Summon);
        if (IsLit("HERO")) Visit("BottomTab_HERO_INFO".Localize(), Dress);
        if (IsLit("HUD/ALBUM")) Visit("btnAlbum", () => Press("goQuickOn", () => Power));
        if (IsLit("GROWTH")) Visit("BottomTab_GROWTH".Localize(), Train);
        if (isBeaten && (TryTap("btnBossSummon") || TryTap("btnNextStage"))) run.Play(1);
        nextChores = Time.RealTotal + SecondsBetweenChores;
    }

    /// <summary>Takes what a popup offers, and closes all.</summary>
    void GoBackToTheFight()
    {
        for (int tries = 0; PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed || Hand.Find("menuSet") is not null; tries++)
        {
            if (tries == 20) throw new TimeoutException($"There is no way back to the fight: {string.Join(", ", Hand.Controls)}");
            if (!Press("btnGetNow", () => Data.Level.Exp) && !Press("goClaimBtn", () => Data.Profile.AttendanceData.IsReward))
                Hand.Back();
            run.Play(.3);
        }
    }

    void Visit(string door, Action errand)
    {
        if (!TryTap(door)) return;
        Expect(static () => PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed, $"what lies behind {door}");
        run.Play(.4);
        errand();
        GoBackToTheFight();
    }

    void ClaimQuests()
    {
        foreach (var page in Hand.ControlsIn(Hand.Find("PopupQuest")!.FindBelow("tabGroup")!).ToList())
        {
            Hand.Tap(page);
            Press("goClaimAll", Treasure);
            while (Press("goButtonClaim", Treasure)) run.Play(.5);
            TryTap("dailyQuestProgressView/sliderProgress");
            run.Play(.5);
            if (Hand.Find("PopupQuest") is null) return;
        }
    }

    /// <summary>He keeps the gems for the guide's next draw while it still asks for some.</summary>
    static bool MayDraw() => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON) && Gems >= (Guide.Id < 42 ? 900 : 450);

    void Summon()
    {
        if (TryTap("listButtonSummonAd")) WatchDraws();
        if (!MayDraw()) return;
        Hand.Tap(Hand.FindAll("listButtonSummon").Last());
        WatchDraws();
    }

    void WatchDraws()
    {
        Expect(static () => PopupManager.IsOpened(ePopupType.REWARD), "the draws");
        run.Play(3);
        while (PopupManager.IsOpened(ePopupType.REWARD)) Hand.Back();
    }

    void Dress()
    {
        string[] offers = ["goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonAutoEquip"];
        while (Array.Find(offers, offer => Hand.Find(offer) is not null) is { } offer)
        {
            Hand.Tap(offer);
            Expect(() => Hand.Find(offer) is null, $"the work of {offer}");
            for (run.Play(1); PopupManager.StackCount > 0; run.Play(.6)) Hand.Back();
        }
    }

    void Train()
    {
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
        var (training, before, button) = (row.Data, row.Data.Level, row.Object.FindBelow("buttonTrain")!);
        for (int presses = 0; presses < 8 && training.Level < level && training.CanUpgrade; presses++)
        {
            Hand.ScrollTo(button);
            Hand.Hold(button, level - training.Level > 1 || training.UpgradeCost * 30 < GoldFor(training) ? .7 : .05);
            Expect(() => training.Level > before, $"a level of {training.StatType}");
        }
    }

    /// <summary>All currencies together, but for the gold that never stops coming in.</summary>
    static long Treasure() => SpecCall.GetAllItem()
        .Where(static item => item is { main_type: eItemMainType.CURRENCY, id: not (int)eCurrencyType.GOLD }).Sum(ItemSystem.GetAmount);

    static long GoldFor(TrainData training) => ItemSystem.GetAmount(training.Spec.material_item_id);

    /// <summary>False when there is no such control now.</summary>
    bool Press<T>(string control, Func<T> changed)
    {
        var before = changed();
        if (!TryTap(control)) return false;
        Expect(() => !Equals(changed(), before), $"the work of {control}");
        return true;
    }

    bool TryTap(string control)
    {
        if (Hand.Find(control) is not { } found) return false;
        Hand.Tap(found);
        return true;
    }

    void Expect(Func<bool> isSo, string what) => run.Until(isSo, $"{what} ({Standing})", seconds: 15);

    static bool IsLit(string badge) => RedDotManager.GetRedDot(badge)!.value;
}
