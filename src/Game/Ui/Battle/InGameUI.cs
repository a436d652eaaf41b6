using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Dream;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The battle overlay of every mode: joystick, skill buttons, bars and cut-ins.</summary>
public sealed class InGameUI : GameObjectSingleton<InGameUI>
{
    /// <summary>The width of the columns of buttons at both sides, in view units.</summary>
    public const float ColumnWidth = 116;

    const float SmallestPush = .00001f, UsualBarHeight = 250;

    /// <summary>They tell of the battle before.</summary>
    static readonly ePopupType[] BattleNotices = [ePopupType.ISLAND_ALARM, ePopupType.HERO_TOTAL_POWER, ePopupType.LEVELUP];

    eBattleMode? shownMode;
    Vector3? bossBarHome;
    SceneObject? infoBar;
    Rect? lowestLine;
    DreamBossProgressBar? dreamBossBar;

    // Set by the template.
    SceneObject goControlPadRoot = null!, goSkillDimmed = null!, infoRoot = null!;
    Joystick joystick = null!;
    SkillButtonSet skillButtonSet = null!;
    BossProgressBar bossBar = null!;
    SceneObject dreamBossRoot = null!;
    GuideMissionUI guideMissionUI = null!;
    CutSceneController cutScene = null!;
    ScenarioTitleUI scenarioTitle = null!;
    DialogueUI dialogue = null!;
    MessageLane messageLane = null!;

    public static CutSceneController? CutScene => Inst?.cutScene;
    public static ScenarioTitleUI? ScenarioTitle => Inst?.scenarioTitle;
    public static DialogueUI? Dialogue => Inst?.dialogue;
    public static GuideMissionUI? GuideMissionUI => Inst?.guideMissionUI;

    /// <summary>Shared by all bosses.</summary>
    public static BossProgressBar? BossBar => Inst?.bossBar;

    /// <summary>Null until the dream has been entered.</summary>
    public static DreamBossProgressBar? DreamBossBar => Inst?.dreamBossBar;

    /// <summary>The lower edge of the HUD's upper bars, in view units from the bottom.</summary>
    public static float Ceiling => BossBar is { IsOpen: true } bar ? bar.LowerEdge
        : Inst?.lowestLine?.InWorld.Min.Y ?? Rendering.ViewSize.Y - UsualBarHeight;

    /// <summary>The battle controls work only while this is true.</summary>
    public static bool IsFighting => InGameManager.Battle is { State: eBattleState.BATTLE };

    /// <summary>Reads the joystick's direction as a unit vector.</summary>
    /// <returns>False if the joystick is centred or no battle is running.</returns>
    public static bool GetJoystickMove(out Vector2 direction)
    {
        var push = IsFighting && Inst is { } here ? here.joystick.Direction : Vector2.Zero;
        bool isPushed = push.Length() > SmallestPush;
        direction = isPushed ? Vector2.Normalize(push) : Vector2.Zero;
        return isPushed;
    }

    /// <summary>After a change of weapon, costume or guardian.</summary>
    public static void UpdateSkillButtonSet() => Inst?.skillButtonSet.UpdateButtons();

    /// <summary>Without the controls, in a story or a boss's entrance, notices wait too.</summary>
    public static void SetControlPadActive(bool isActive) => Inst?.ShowControlPad(isActive);

    public static void ShowHideSkillDimmed(bool isShown) => Inst?.goSkillDimmed.SetActive(isShown);

    /// <summary>Rebuilds the overlay for the current battle mode.</summary>
    public static void SetInGameMode() => Inst?.SetUp(InGameManager.BattleMode);

    void ShowControlPad(bool isActive)
    {
        joystick.Object.SetActive(isActive);
        goControlPadRoot.SetActive(isActive);
        messageLane.HoldsNotices = !isActive;
        if (InGameManager.BattleMode == eBattleMode.STAGE) guideMissionUI.Show(isActive);
        if (isActive) skillButtonSet.SetMode(eBattleMode.STAGE);
    }

    void SetUp(eBattleMode mode)
    {
        joystick.Mode = JoystickMode.Floating;
        joystick.Object.SetActive(InGameManager.Battle is { HasStick: true });
        bossBar.MoveToClosePos(false);
        bossBar.Object.SetActive(InGameManager.Battle is { HasBossBar: true });
        if (mode == eBattleMode.DREAM) dreamBossBar ??= Templates.Build<DreamBossProgressBar>(dreamBossRoot);
        dreamBossBar?.MoveToClosePos(false);
        bool hasGuide = mode is eBattleMode.STAGE or eBattleMode.DREAM;
        if (hasGuide)
        {
            guideMissionUI.Show(true);
            guideMissionUI.Init();
        }
        else guideMissionUI.Object.SetActive(false);
        messageLane.HasGuide = hasGuide;
        if (mode != shownMode) Array.ForEach(BattleNotices, PopupManager.DropNotice);
        shownMode = mode;
        cutScene.Clear();
        scenarioTitle.Object.SetActive(false);
        dialogue.Object.SetActive(false);

        infoBar?.DestroyNow();
        infoBar = InfoBarAttribute.TemplateOf(mode) is { } template ? Templates.Build(template, infoRoot) : null;
        if (infoBar is null) Log.Error($"The battle mode {mode} has no information bar.");
        infoBar?.Get<IInfoBar>()?.Init();
        lowestLine = infoBar?.FindBelow("lowestLine")?.Rect;
        PlaceBossBar();
    }

    /// <summary>An information bar without gauges has a place for the boss's bar right below its title.</summary>
    void PlaceBossBar()
    {
        bossBarHome ??= bossBar.Object.Position;
        bossBar.Object.Position = bossBarHome.Value;
        if (infoBar?.FindBelow("bossBarPlace")?.Rect is { } place)
            bossBar.Object.WorldPosition += new Vector3(0, place.InWorld.Max.Y - bossBar.Object.Rect!.InWorld.Max.Y, 0);
    }
}
