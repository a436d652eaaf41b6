/*
 * Picks the screen element toward which a gained item's icon flies. GoalOf tries the currency
 * counters of the current theme first, then the button chosen by DreamButtonOf or StageButtonOf,
 * and falls back to the hero's profile when that gives null. The class of the side menu decides
 * which theme applies.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Dream;

namespace Thornvale.Game.Ui.Lobby;

/// <content>Where the icons of gained items fly.</content>
public sealed partial class LobbyUI
{
    static Rect? IslandButton => ObjectReference.GetReference(eObjectRefType.MAIN_UI_SKY_ISLAND, out var button) ? button!.Object.Rect : null;

    /// <summary>The item's counter, or the button behind which the player finds it, or else the hero's profile. Null without a HUD.</summary>
    public static Rect? GoalOf(SpecItem item)
    {
        // Modes without a side menu go straight to the profile, which is itself null when there is
        // no LobbyUI.
        if (Inst?.sideMenu is not { } menu) return HeroProfile;
        bool isDream = menu is DreamMainHudUI;
        // SetUp hands the same array to SetCurrencyView, so the index found here also picks the
        // counter: GEM gives 1 in the main stage.
        int counter = Array.IndexOf(isDream ? DreamCurrencies : Currencies, (eCurrencyType)item.id);
        if (counter >= 0) return TopInfo!.ListCurrencyView[counter].IconCurrency.Object.Rect;
        return (isDream ? DreamButtonOf(item) : StageButtonOf(item)) ?? HeroProfile;
    }

    static Rect? DreamButtonOf(SpecItem item) =>
        item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR ? TabButton(eTabMenuType.DREAM_HERO_INFO) : null;

    /// <summary>
    /// Null sends the icon to the profile, as for PLAYER_EXP. The ranges compare the enums' numeric
    /// values, so a member numbered between two bounds takes that range's button.
    /// </summary>
    static Rect? StageButtonOf(SpecItem item) => item.main_type switch
    {
        eItemMainType.WEAPON or eItemMainType.ARMOR => TabButton(eTabMenuType.HERO_INFO),
        eItemMainType.POINT => (ePointType)item.id switch
        {
            ePointType.PLAYER_EXP => null,
            >= ePointType.MASTERY_POINT_RAPIER and <= ePointType.MASTERY_POINT_SHAN => TabButton(eTabMenuType.GROWTH),
            _ => TabButton(eTabMenuType.HERO_INFO),
        },
        eItemMainType.CURRENCY => (eCurrencyType)item.id switch
        {
            eCurrencyType.FOX_ORB_STONE => TabButton(eTabMenuType.GROWTH),
            eCurrencyType.COSTUME_SUMMON_TICKET => TabButton(eTabMenuType.SUMMON),
            >= eCurrencyType.DUNGEON_TICKET_GOLD and <= eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING => TabButton(eTabMenuType.DUNGEON),
            >= eCurrencyType.ATTRIBUTE_STONE_FIRE and <= eCurrencyType.ATTRIBUTE_STONE_LIGHTNING => TabButton(eTabMenuType.HERO_INFO),
            eCurrencyType.MEDITATION_TRAIN_STONE or eCurrencyType.SKILL_SCROLL_ALL
                or >= eCurrencyType.MEDITATION_MINIGAME_POINT and <= eCurrencyType.MEDITATION_BOMB
                or >= eCurrencyType.ELIXIR_PHOENIX and <= eCurrencyType.ELIXIR_KIRIN
                or >= eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX and <= eCurrencyType.GUARDIAN_FRAGMENT_KIRIN
                => IslandButton ?? TabButton(eTabMenuType.GROWTH),
            _ => null,
        },
        _ => null,
    };
}
