using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Mail;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.World;

/// <summary>The root of the game scene. Owns the hero and the active battle controller, and switches between battle modes.</summary>
public sealed partial class InGameManager : GameObjectSingleton<InGameManager>
{
    public const string CTS_CHECK_POST_KEY = "CTS_CHECK_POST";

    const float FadeTime = .5f;

    readonly List<eTabMenuType> _listReservedTabQueue = [];
    readonly List<ePopupType> _listReservedPopupQueue = [];
    eBattleMode _battleMode;
    BattleController? _battleController;

    static InGameManager() => StaticState.ResetBy(Reset);

    [PublicAPI]
    public static eGameTheme Theme => PDManager.Theme;

    /// <summary>True once the first mode has been entered.</summary>
    public static bool IsInitialized { get; private set; }

    /// <summary>True from a change request until the new mode has been entered.</summary>
    public static bool isChaingingBattleMode { get; private set; }

    /// <summary>A boss makes its entrance, or a beaten one still lies there. No tutorial and no offer interrupts that.</summary>
    public static bool IsBossInScene => Battle is StageLoopController { IsBringingBoss: true } || UnitSpawner.Boss is { Death: true };

    /// <summary>True in modes that use the battle presets.</summary>
    public static bool IsUsePresetBattleMode => Battle is { UsesPresets: true };

    /// <summary>The hero uses his skills and switches his weapons by himself, because the player or the battle wants it.</summary>
    public static bool IsAuto => PlayerSettings.AutoBattle.Value || Battle is { ForcesAuto: true };

    /// <summary>The hero summons the guardian by himself, because the player or the battle wants it.</summary>
    public static bool IsAutoGuardian => PlayerSettings.AutoGuardian.Value || Battle is { ForcesAutoGuardian: true };

    /// <summary>True while the main stage is entered from the dream, until the systems have restarted on the normal records.</summary>
    [PublicAPI]
    public static bool IsNeedResetSystem => PDManager.Theme == eGameTheme.DREAM && BattleMode == eBattleMode.STAGE;

    public static Callbacks OnBattleModeChanged { get; } = new();

    public static eBattleMode BattleMode => Inst?._battleMode ?? eBattleMode.STAGE;

    public static BattleController? Battle => Inst?._battleController;
    public static Hero? Hero => Inst?.hero;
    [PublicAPI] public static SceneObject BattleRoot => Inst!.battleRoot;

    /// <summary>The centre of the battlefield.</summary>
    public static Vector3 BattleRootPos => Inst?.battleRoot.WorldPosition ?? Vector3.Zero;

    static List<ScenarioBattleControllerBundle> listTemplateScenarioBattleController => field ??=
        [.. BattleModeAttribute.ControllersOf(eBattleMode.SCENARIO).Select(static story => new ScenarioBattleControllerBundle(story.Order, story.Controller))];

    static int ScenarioOrder => PDManager.Data.Dungeon.GetDungeon(eDungeonType.SCENARIO).LastEnteredStage;

    // Set when the scene is built.
    public SceneObject battleRoot { get; set; } = null!;
    public Hero? hero { get; set; }

    public static void SetBattleRootPos(float x, float y, float z) => SetBattleRootPos(new Vector3(x, y, z));

    public static void SetBattleRootPos(Vector3 place)
    {
        if (Inst is { } here) here.battleRoot.WorldPosition = place;
    }

    /// <summary>Leaves the mode and enters another one at once. A mode without a controller is an error, and the battle goes on.</summary>
    public static void EnterBattleMode(eBattleMode mode)
    {
        if (ControllerOf(mode) is not { } controller) return;
        var here = Inst!;
        RemoveBattleMode();
        var before = BattleMode;
        here._battleMode = mode;
        var theme = mode == eBattleMode.DREAM ? eGameTheme.DREAM : eGameTheme.NORMAL;
        if (theme != PDManager.Theme) ChangeTheme(theme);
        if (mode == eBattleMode.SCENARIO) ChooseClassByScenario(ScenarioOrder);
        else here._battleController = (BattleController)here.Object.Add(controller);
        if (mode == eBattleMode.STAGE) CloverBuffSystem.Init();
        here._battleController!.Init();
        InGameUI.SetInGameMode();
        LobbyUI.SetInGameMode();
        here.ShowReservedTabQueue();
        here.ShowReservedPopupQueue();
        LobbyUI.FadeInOutPanel.FadeIn(Color.Black, null, FadeTime);
        BGManager.ReleaseUnused();
        Loop.Current.Pools.ReleaseUnused();
        Utils.CleanUpMemory();
        if (IsInitialized) PDManager.RequestSaveAll();
        if (IsDreamBorder(before, mode))
        {
            TimeManager.CheckOfflineReward();
            RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
        }
        OnBattleModeChanged.Raise();
        IsInitialized = true;
        Loop.Current.App.HasBeenHeldUp = true;
    }

    /// <summary>Ends the battle, fades out, enters the mode and fades in.</summary>
    public static void ChangeBattleMode(eBattleMode mode)
    {
        if (Inst is null) return;
        if (ControllerOf(mode) is null) return;
        isChaingingBattleMode = true;
        // The changes are saved as the theme changes, so the new mode need not save everything once more.
        if (IsDreamBorder(BattleMode, mode)) IsInitialized = false;
        Battle?.Escape();
        LobbyUI.FadeInOutPanel.FadeOut(Color.Black, () =>
        {
            EnterBattleMode(mode);
            isChaingingBattleMode = false;
        }, FadeTime);
    }

    /// <summary>Creates the controller of the story with this stage order.</summary>
    public static void ChooseClassByScenario(int order)
    {
        var bundle = listTemplateScenarioBattleController.Find(story => story.order == order)
            ?? throw new ArgumentOutOfRangeException(nameof(order), order, "No controller is registered for this story.");
        Inst!._battleController = bundle.Instantiate(Inst.Object);
    }

    public static void RemoveBattleMode()
    {
        if (Inst is not { _battleController: { } battle } here) return;
        battle.Clear();
        here._battleController = null;
        if (ReferenceEquals(battle.Object, here.Object)) battle.Destroy();
        else battle.Object.Destroy();
    }

    /// <summary>Does nothing without a hero or a guardian.</summary>
    public static void AddGuardianGauge(float addGauge) => Hero?.Module<HeroGuardianModule>()?.AddGuardianGauge((int)addGauge);

    /// <summary>Opens a bottom tab after the next change of the mode.</summary>
    public static void AddReservedTabQueue(eTabMenuType tabType) => AddOnce(Inst?._listReservedTabQueue, tabType);

    /// <summary>Opens a popup after the next change of the mode.</summary>
    public static void AddReservedPopupQueue(ePopupType popupType) => AddOnce(Inst?._listReservedPopupQueue, popupType);

    public void ShowReservedTabQueue()
    {
        foreach (var tab in _listReservedTabQueue) LobbyUI.SelectTab(tab);
        FlushReservedTabQueue();
    }

    public void FlushReservedTabQueue() => _listReservedTabQueue.Clear();

    public void ShowReservedPopupQueue()
    {
        foreach (var popup in _listReservedPopupQueue) PopupManager.Show(popup);
        FlushReservedPopupQueue();
    }

    public void FlushReservedPopupQueue() => _listReservedPopupQueue.Clear();

    protected override void Created()
    {
        base.Created();
        Loop.Current.App.KeepsDisplayOn = true;
        // Who closes the game leaves the battle, and may have won it. Who leaves the account may be logged in to another one, which has not.
        Subscribe(Loop.Current.App.Quitting, static () =>
        {
            if (!PDManager.SAVE_LOCK) Battle?.Escape();
        });
    }

    protected override void Start()
    {
        EnterBattleMode(ChooseFirstMode());
        _ = CheckPostCount();
        _ = IAPManager.Init();

        TimeManager.OnNextHour.Add(LogManager.STATE_INFO);
        TimeManager.OnNextHour.Add(UpdateGuildMetaData);
        LogManager.STAGE_CURRENCY_EARNED();
        PDManager.Data.Profile.TotalStageEarnedGoldForSession = PDManager.Data.Profile.TotalStageEarnedGemForSession = 0;
        RedDotManager.InitData();
    }

    protected override void Destroyed()
    {
        this.CancelAllTokensFor();
        base.Destroyed();
    }

    /// <summary>Falls asleep or wakes up: exchanges the records, and restarts the systems on them.</summary>
    static void ChangeTheme(eGameTheme theme)
    {
        // The hero's modules unsubscribe from the records of the current theme, so they must do it before the theme changes.
        Hero?.ClearUnit();
        // The theme decides which records a save takes, and these changes belong to the old one.
        _ = PDManager.SaveImmediately();
        PDManager.Theme = theme;
        if (theme == eGameTheme.NORMAL)
        {
            PDManager.DeleteDreamData(isNeedResetSystem: true);
            return;
        }
        // A defeat in the last season must not leave the new one looping on its first stage.
        if (DreamSystem.IsNeedReset) DreamBattleController.StageClimbType = eStageClimbType.UP;
        PDManager.MakeDreamData(DreamSystem.IsNeedReset);
    }

    static bool IsDreamBorder(eBattleMode from, eBattleMode to) =>
        (from, to) is (eBattleMode.STAGE, eBattleMode.DREAM) or (eBattleMode.DREAM, eBattleMode.STAGE);

    static eBattleMode ChooseFirstMode()
    {
        var story = PDManager.Data.Dungeon.GetDungeon(eDungeonType.SCENARIO);
        if (story.CurStage == 0 && PDManager.Data.Stage.BestStage == 1)
        {
            story.SetLastEnteredStage(0);
            return eBattleMode.SCENARIO;
        }
        // Saves of version 0.1.0 can have progress without the prologue, and must keep what waits for its end.
        ScenarioBattleController.PassPrologue();
        return eBattleMode.STAGE;
    }

    /// <summary>The heartbeat: once a minute it checks mail and version, saves, and synchronizes the clock.</summary>
    async GameTask CheckPostCount()
    {
        var token = this.GetTaskToken(CTS_CHECK_POST_KEY);
        while (!token.IsCancellationRequested)
        {
            await Guard.Run("The mail", static async () =>
            {
                if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.MAILBOX)) await Mailbox.UpdateBadge();
            });
            await Wait.Seconds(60, token);
            await Guard.Run("The heartbeat", static async () =>
            {
                await NetworkManager.RequestCheckGameVersion(false);
                await PDManager.SaveImmediatelyAll(SaveType.Sync);
                if (NetworkManager.LastResponseTimeStamp is > 0 and var now) TimeManager.SetServerTime(now);
            });
        }
    }

    static Type? ControllerOf(eBattleMode mode)
    {
        var controller = BattleModeAttribute.ControllerOf(mode, mode == eBattleMode.SCENARIO ? ScenarioOrder : 0);
        if (controller is null) Log.Error($"The battle mode {mode} has no controller.");
        return controller;
    }

    static void UpdateGuildMetaData() => _ = GuildSystem.UpdateMemberMetadataAsync(true);

    static void AddOnce<T>(List<T>? list, T value)
    {
        if (list?.Contains(value) == false) list.Add(value);
    }

    static void Reset()
    {
        IsInitialized = isChaingingBattleMode = false;
        OnBattleModeChanged.Clear();
    }
}
