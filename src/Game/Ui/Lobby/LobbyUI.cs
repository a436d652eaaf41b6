using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>The interface around the main stage: top bar, side menus and bottom tabs.</summary>
public sealed class LobbyUI : GameObjectSingleton<LobbyUI>
{
    static readonly eCurrencyType[] Currencies = [eCurrencyType.GOLD, eCurrencyType.GEM];

    static FadeInOut? fade;

    MainHudUI? sideMenu;
    bool isTopWanted = true;

    // Set by the template.
    TopInfo topInfo = null!;
    BottomTab bottomTab = null!;
    GuildChatUI guildChatUI = null!;

    /// <summary>Null outside the game scene.</summary>
    public static BottomTab? BottomTab => Inst?.bottomTab;

    /// <inheritdoc cref="BottomTab"/>
    public static TopInfo? TopInfo => Inst?.topInfo;

    /// <summary>Covers everything while the scene changes.</summary>
    public static FadeInOut FadeInOutPanel => fade == null ? fade = FadeInOut.Make() : fade;

    /// <summary>The target of flying experience and item icons.</summary>
    public static Rect? HeroProfile => TopInfo?.TrHeroProfile;

    /// <summary>No tab is open.</summary>
    public static bool IsTabClosed => BottomTab is null or { SelectedTab: eTabMenuType.NONE };

    /// <inheritdoc cref="HeroProfile"/>
    /// <param name="index">From the left.</param>
    public static Rect? CurrencyIcon(int index) => TopInfo?.ListCurrencyView.ElementAtOrDefault(index)?.IconCurrency.Object.Rect;

    /// <inheritdoc cref="HeroProfile"/>
    public static Rect? TabButton(eTabMenuType tab) => BottomTab?.GetTabButton(tab)?.trRoot;

    /// <inheritdoc cref="BottomTab.SelectTab"/>
    public static void SelectTab(eTabMenuType tab) => BottomTab?.SelectTab(tab);

    public static void CloseMenu() => Inst?.sideMenu?.CloseOpenMenu();

    /// <summary>Shows the bars in the main stage and hides them in every other mode.</summary>
    public static void SetInGameMode() => Inst?.SetUp(InGameManager.BattleMode == eBattleMode.STAGE);

    /// <summary>Hides the top bar during a boss's entrance. It stays visible while a page is open, where the balances are needed.</summary>
    public static void SetTopInfoActive(bool isActive) => Inst?.isTopWanted = isActive;

    public static GuildChatUI? GuildChatUI => Inst?.guildChatUI;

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

    protected override void LateUpdate() => topInfo.Object.SetActive(sideMenu is not null && (isTopWanted || !IsTabClosed));

    void SetUp(bool isShown)
    {
        isTopWanted = true;
        UpdateGuildChatUI();
        // The automatic restart after a defeat must not close the open page.
        if (isShown && sideMenu is not null && !InGameManager.isChaingingBattleMode) return;

        sideMenu?.Object.DestroyNow();
        sideMenu = isShown ? Templates.Build<MainHudUI>(Object) : null;
        bottomTab.ResetTab();
        bottomTab.Object.SetActive(isShown);
        topInfo.Object.SetActive(false);
        topInfo.SetCurrencyView(Currencies);
        topInfo.Object.SetActive(isShown);
    }
}
