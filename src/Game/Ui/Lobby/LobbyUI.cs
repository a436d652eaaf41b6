using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>All that stands around the main stage: the hero and his riches above, the menus at the sides, the tabs below.</summary>
public sealed class LobbyUI : GameObjectSingleton<LobbyUI>
{
    static readonly eCurrencyType[] Currencies = [eCurrencyType.GOLD, eCurrencyType.GEM];

    static FadeInOut? fade;

    MainHudUI? sideMenu;
    bool isTopWanted = true;

    // What the template sets.
    TopInfo topInfo = null!;
    BottomTab bottomTab = null!;

    /// <summary>None outside of the game scene.</summary>
    public static BottomTab? BottomTab => Inst?.bottomTab;

    /// <inheritdoc cref="BottomTab"/>
    public static TopInfo? TopInfo => Inst?.topInfo;

    /// <summary>Covers everything while the scene changes.</summary>
    public static FadeInOut FadeInOutPanel => fade == null ? fade = FadeInOut.Make() : fade;

    /// <summary>Where what the hero gains flies to.</summary>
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

    /// <summary>Puts up the bars for the main stage, and takes them away for any other mode.</summary>
    public static void SetInGameMode() => Inst?.SetUp(InGameManager.BattleMode == eBattleMode.STAGE);

    /// <summary>The bar above makes room for a boss, but not while a page is open: there the player needs to see what he can spend.</summary>
    public static void SetTopInfoActive(bool isActive) => Inst?.isTopWanted = isActive;

    protected override void LateUpdate() => topInfo.Object.SetActive(sideMenu is not null && (isTopWanted || !IsTabClosed));

    void SetUp(bool isShown)
    {
        isTopWanted = true;
        // The stage begins anew by itself after each defeat: that must not take the page from under the player's finger.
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
