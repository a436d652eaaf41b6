namespace Thornvale.Game.Ui.Lobby;

/// <summary>The bars about the game: the hero and his riches above, the tabs below.</summary>
public sealed partial class LobbyUI : GameObjectSingleton<LobbyUI>
{
    static FadeInOut? fade;

    // What the template sets.
    BottomTab bottomTab = null!;

    /// <summary>None outside of the game scene.</summary>
    public static BottomTab? BottomTab => Inst?.bottomTab;

    /// <summary>Covers everything while the scene changes.</summary>
    public static FadeInOut FadeInOutPanel => fade == null ? fade = FadeInOut.Make() : fade;

    /// <summary>Where what the hero gains flies to; none while it isn't on the screen.</summary>
    public static Rect? HeroProfile => null;

    /// <inheritdoc cref="HeroProfile"/>
    /// <param name="index">From the left.</param>
    public static Rect? CurrencyIcon(int index) => null;

    /// <inheritdoc cref="HeroProfile"/>
    public static Rect? TabButton(eTabMenuType tab) => BottomTab?.GetTabButton(tab)?.trRoot;

    /// <summary>Takes the bars of the mode that has just been entered.</summary>
    public static void SetInGameMode() { }

    /// <summary>The bar above, which makes room for a boss.</summary>
    public static void SetTopInfoActive(bool isActive) { }

    public static void SetOnOffHudUI(bool isActive) { }

    /// <summary>No tab is open.</summary>
    public static bool IsTabClosed => BottomTab is null or { SelectedTab: eTabMenuType.NONE };

    /// <inheritdoc cref="BottomTab.SelectTab"/>
    public static void SelectTab(eTabMenuType tab) => BottomTab?.SelectTab(tab);
}
