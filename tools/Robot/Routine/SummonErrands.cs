/*
 * Supplies a list of errands for the summon page, each with a name, a condition and an action. An
 * action first has Show open the banner's tab and then lets Draw use a button, with an open reward
 * or costume popup as the sign of success. Gem draws stop after a few in a row or when the reserve
 * is reached; costume and card draws go on while an offer is affordable.
 */
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Summon;
using static Thornvale.Game.Ui.Summon.TabContentSummon;

namespace Thornvale.Robot;

/// <summary>Takes the free draws, and spends gems, costume tickets and card stones.</summary>
public sealed class SummonErrands(ScreenDriver driver) : Errands(driver)
{
    const int MaxDraws = 12, DrawsInARow = 4, MissionsAhead = 10;

    /// <summary>Draws of equipment for each draw of a pet.</summary>
    const double EquipmentPerPets = 1.5;

    protected override IEnumerable<Errand> List =>
    [
        new("free equipment draw", static () => IsLit("SUMMON/SUMMON_EQUIPMENT"), () => DrawFree(eSummonViewType.EQUIPMENT)) { IsBasic = true, Pause = 60 },
        new("free pet draw", static () => IsLit("SUMMON/SUMMON_PET"), () => DrawFree(eSummonViewType.PET)) { Pause = 60 },
        new("summon equipment", () => IsOpen(eContentUnlockKey.SUMMON) && HasSpareGems && !PrefersPets, () => DrawForGems(eSummonViewType.EQUIPMENT))
            { IsBasic = true, Pause = 10 },
        new("summon pets", () => HasSpareGems && PrefersPets, () => DrawForGems(eSummonViewType.PET)) { Pause = 10 },
        new("summon costumes", static () => IsLit("SUMMON/SUMMON_COSTUME") && !GuideWillAskFor(eMissionType.SUMMON_COSTUME),
            () => DrawAll(eSummonViewType.COSTUME)),
        new("summon cards", static () => IsLit("SUMMON/SUMMON_MONSTER_CARD") && IsOpen(eContentUnlockKey.SUMMON_MONSTERCARD),
            () => DrawAll(eSummonViewType.MONSTER_CARD)),
    ];

    /// <summary>The price of one draw is reserved if the guide is about to ask for one.</summary>
    static bool HasSpareGems => Held(eCurrencyType.GEM) >= SpecCall.GetSummonCost(eSummonType.EQUIPMENT).Max(static row => row.consume_item_count)
        * (GuideWillAskFor(eMissionType.SUMMON_EQUIP) || GuideWillAskFor(eMissionType.SUMMON_PET) ? 2 : 1);

    /// <summary>
    /// Splits the gem errands, as one needs this to be false and the other true. With 300 equipment
    /// draws, pets come first up to 199 pet draws (298.5 &lt; 300); at 200 both sides are equal and
    /// equipment is next.
    /// </summary>
    bool PrefersPets => Driver.IsKeen && IsOpen(eContentUnlockKey.SUMMON_PET) && DrawsOf(eSummonType.PET) * EquipmentPerPets < DrawsOf(eSummonType.EQUIPMENT);

    /// <summary>On any open banner: buys the largest affordable draw until none is affordable.</summary>
    public void DrawWhileAffordable()
    {
        // A full card inventory ends the loop on any banner, not just on the card one, and it is
        // checked before a button is used.
        for (int draws = 0; draws < MaxDraws && !Data.MonsterCard.IsInventoryFull() && Draw(LargestOffer); draws++) { }
    }

    public static long DrawsOf(eSummonType type) => Data.Summon.Find(type)?.AccSummonCount ?? 0;

    /// <summary>
    /// The range starts at the current id itself, so with id 40 it covers 40 to 49.
    /// </summary>
    static bool GuideWillAskFor(eMissionType type) => Enumerable.Range(Data.GuideMission.Id, MissionsAhead)
        .Any(id => SpecCall.GetGuideMissionAll(PDManager.Theme).Any(row => row.level == id && row.type == type));

    void DrawFree(eSummonViewType banner) => _ = Show(banner) && Draw(() => Driver.Find("listButtonSummonAd"));

    void DrawForGems(eSummonViewType banner)
    {
        if (!Show(banner)) return;
        // HasSpareGems is asked again before each draw, because the draw before it has spent gems.
        for (int draws = 0; draws < DrawsInARow && HasSpareGems && Draw(LargestOffer); draws++) { }
    }

    void DrawAll(eSummonViewType banner)
    {
        if (Show(banner)) DrawWhileAffordable();
    }

    /// <summary>
    /// The enum's name is part of the text key, as in Summon_Tab_PET, so renaming a member would
    /// break the lookup.
    /// </summary>
    bool Show(eSummonViewType banner) => Driver.OpenPage(eTabMenuType.SUMMON) && Driver.TryTap($"Summon_Tab_{banner}".Localize());

    /// <summary>
    /// The free draw's button has another name and is therefore left out. MaxBy gives null when no
    /// button passes the filter.
    /// </summary>
    SceneObject? LargestOffer() => Driver.Shown<ButtonSummon>()
        .Where(button => button is { IsAffordable: true, Object.Name: "listButtonSummon" } && Run.Mouse.Reaches(button.Object))
        .MaxBy(static button => button.Count)?.Object;

    bool Draw(Func<SceneObject?> button) => Driver.Use(button, static () =>
        PopupManager.IsOpened(ePopupType.REWARD) || PopupManager.IsOpened(ePopupType.SUMMON_COSTUME_PRODUCTION));
}
