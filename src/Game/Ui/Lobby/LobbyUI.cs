using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Dream;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>The interface around the fight: top bar, side menu and bottom tabs, one set for each theme.</summary>
public sealed partial class LobbyUI : GameObjectSingleton<LobbyUI>
{
    static readonly eCurrencyType[] Currencies = [eCurrencyType.GOLD, eCurrencyType.GEM];
    static readonly eCurrencyType[] DreamCurrencies = [eCurrencyType.DREAM_GOLD, eCurrencyType.DREAM_SUMMON_COIN, eCurrencyType.DREAM_TREE_COIN];

    static FadeInOut? fade;

    SideMenuUI? sideMenu;
    TopInfo? curTopInfo, dreamTopInfo;
    BottomTab? curBottomTab, dreamBottomTab;
    bool isTopWanted = true;

    // Set by the template.
    TopInfo topInfo = null!;
    BottomTab bottomTab = null!;
    GuildChatUI guildChatUI = null!;

    /// <summary>Null outside the game scene.</summary>
    public static BottomTab? BottomTab => Inst?.curBottomTab ?? Inst?.bottomTab;

    /// <inheritdoc cref="BottomTab"/>
    public static TopInfo? TopInfo => Inst?.curTopInfo ?? Inst?.topInfo;

    public static GuildChatUI? GuildChatUI => Inst?.guildChatUI;

    /// <summary>The full-screen fade used while the scene changes.</summary>
    public static FadeInOut FadeInOutPanel => fade == null ? fade = FadeInOut.Make() : fade;

    /// <summary>The fold-out menu lies over the fight.</summary>
    public static bool IsMenuOpen => Inst?.sideMenu is { IsMenuOpen: true };

    /// <summary>What the fold-out menu covers; nothing while it is closed.</summary>
    public static Area MenuArea => IsMenuOpen ? Inst!.sideMenu!.MenuArea : Area.None;

    /// <summary>The target of flying experience and item icons.</summary>
    public static Rect? HeroProfile => TopInfo?.TrHeroProfile;

    /// <summary>The main stage and the dream have a row of tabs at the bottom.</summary>
    public static bool HasTabs => Inst is null or { sideMenu: not null };

    /// <summary>No tab is open.</summary>
    public static bool IsTabClosed => BottomTab is null or { SelectedTab: eTabMenuType.NONE };

    /// <inheritdoc cref="HeroProfile"/>
    public static Rect? TabButton(eTabMenuType tab) => BottomTab?.GetTabButton(tab)?.trRoot;

    /// <inheritdoc cref="BottomTab.SelectTab"/>
    public static void SelectTab(eTabMenuType tab) => BottomTab?.SelectTab(tab);

    /// <summary>Unlike <see cref="SelectTab"/>, leaves an open page open.</summary>
    public static void OpenPage(eTabMenuType tab)
    {
        if (BottomTab?.SelectedTab != tab) SelectTab(tab);
    }

    public static void CloseMenu() => Inst?.sideMenu?.CloseOpenMenu();

    /// <summary>Shows the bars of the main stage or the dream, and none in any other mode.</summary>
    public static void SetInGameMode() => Inst?.SetUp(InGameManager.BattleMode);

    /// <summary>Leaves the dream theme and queues the dream popup for the main stage.</summary>
    public static void OnClickGoToNormalStage()
    {
        if (InGameManager.isChaingingBattleMode) return;
        if (PDManager.Theme == eGameTheme.DREAM) InGameManager.AddReservedPopupQueue(ePopupType.DUNGEON_DREAM);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
    }

    /// <summary>Hides the top bar during a boss's entrance. It stays visible while a page is open, where the balances are needed.</summary>
    public static void SetTopInfoActive(bool isActive) => Inst?.isTopWanted = isActive;

    /// <summary>Deliberately empty: the side buttons and bottom tabs stay usable during a boss's entrance.</summary>
    [PublicAPI]
    public static void SetOnOffHudUI(bool isActive) { }

    public static void UpdateGuildChatUI() => SetActiveGuildChatUI(GuildSystem.HasGuild);

    /// <summary>If the guild's room has not been entered yet, this enters it, and the chat shows the strip when that is done.</summary>
    public static void SetActiveGuildChatUI(bool active)
    {
        if (active && !GuildChatSystem.IsEnterTeam) GuildChatSystem.EnterTeam();
        else if (active) GuildChatUI?.Object.SetActive(true);
        else GuildChatUI?.HideGuildChatUI();
        UILayoutAdjusterByChat.UpdateAll();
    }

    protected override void Enabled()
    {
        UILayoutAdjusterByChat.Strip = guildChatUI.Object.Rect;
        Subscribe(GuildSystem.OnEventGuildRefresh, UpdateGuildChatUI);
    }

    protected override void Destroyed()
    {
        GuildChatSystem.Close();
        base.Destroyed();
    }

    protected override void LateUpdate() => curTopInfo?.Object.SetActive(sideMenu is not null && (isTopWanted || !IsTabClosed));

    /// <summary>
    /// Runs on every way into and out of the dream, the guild raid included. Both reward popups open by themselves, possibly during the
    /// fade, and would pay into the wrong records.
    /// </summary>
    static void DropOtherThemesViews()
    {
        PopupEquipmentInventory.isReservedReset = true;
        PopupManager.GetOpened<PopupAttendance>()?.CloseAtOnce();
        PopupManager.GetOpened<PopupOfflineReward>()?.CloseAtOnce();
    }

    void SetUp(eBattleMode mode)
    {
        bool isDream = mode == eBattleMode.DREAM, isShown = isDream || mode == eBattleMode.STAGE;
        isTopWanted = true;
        UpdateGuildChatUI();
        // The automatic restart after a defeat must not close the open page.
        if (isShown && sideMenu is not null && (sideMenu is DreamMainHudUI) == isDream && !InGameManager.isChaingingBattleMode) return;

        if (isDream != (sideMenu is DreamMainHudUI)) DropOtherThemesViews();
        sideMenu?.Object.DestroyNow();
        sideMenu = null;
        BottomTab!.ResetTab();
        BottomTab.Object.SetActive(false);
        TopInfo!.Object.SetActive(false);
        if (!isShown) return;

        // The dream's bars are built on the first visit.
        curBottomTab = isDream ? dreamBottomTab ??= Templates.Build("DreamBottomTab", Object).Get<BottomTab>()! : bottomTab;
        curTopInfo = isDream ? dreamTopInfo ??= Templates.Build("DreamTopInfo", Object, isActive: false).Get<TopInfo>()! : topInfo;
        sideMenu = isDream ? Templates.Build<DreamMainHudUI>(Object) : Templates.Build<MainHudUI>(Object);
        curBottomTab.ResetTab();
        curBottomTab.Object.SetActive(true);
        curTopInfo.SetCurrencyView(isDream ? DreamCurrencies : Currencies);
        curTopInfo.Object.SetActive(true);
    }
}
