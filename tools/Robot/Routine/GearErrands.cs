/*
 * Keeps what the hero wears in line with what the player owns, and spends spare cards and
 * materials on it. Conditions and actions share helpers such as WornGear, BestCostumes and
 * BetterCard, which read the records anew on each call, so the loops see the effect of every step.
 * The card methods first call OpenCards, and Select then finds a card in the scrolling list. Dress
 * takes its page as a parameter because the dream uses it too.
 */
using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Systems.MonsterCards;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>The hero's page: equipment, smelting, the album, costumes, cards, souvenirs and presets.</summary>
public sealed class GearErrands(ScreenDriver driver) : Errands(driver)
{
    /// <summary>
    /// Decomposing starts with the 26th spare card. The grade belongs to the first button on the
    /// transcendence page.
    /// </summary>
    const int SpareCardsKept = 25, LowestCostumeGrade = 4;

    /// <summary>
    /// Upgrading waits until no better card is left to wear, because it changes the stock of cards
    /// and could use one up. The preset is saved once, as its count in the history then stops being
    /// 0.
    /// </summary>
    protected override IEnumerable<Errand> List =>
    [
        new("equipment", static () => IsLit("HERO/GEAR") && !IsLearningAWeapon, () => Dress(eTabMenuType.HERO_INFO)) { IsBasic = true, Pause = 30 },
        new("smelting", static () => IsOpen(eContentUnlockKey.TAB_HERO) && WornGear.Any(static gear => gear.CanSmelt()), Smelt) { Pause = 90 },
        AtBadge("album", "HUD/ALBUM", "goQuickOn") with { IsBasic = true, Pause = 90 },
        new("costumes", static () => IsOpen(eContentUnlockKey.SUMMON_COSTUME) && BestCostumes.Any(NeedsCare), TendCostumes),
        AtBadge("transcendence", "HERO/COSTUME/COSTUME_TRANSCENDENCE", Transcend),
        new("wear cards", static () => BetterCard is not null, WearCards),
        new("upgrade cards", static () => MonsterCardSystem.GetSpareCards().Count() >= 3 && BetterCard is null, UpgradeCard) { Pause = 900 },
        new("decompose cards", static () => MonsterCardSystem.GetSpareCards().Count() > SpareCardsKept, DecomposeCards),
        AtBadge("souvenirs", "HERO/SOUVENIR", EnchantSouvenirs),
        new("preset", () => IsOpen(eContentUnlockKey.PRESET) && Driver.History.TimesOf("preset") == 0, SavePreset),
    ];

    /// <summary>Equipping the best gear now could take away the weapon that the guide asks for.</summary>
    static bool IsLearningAWeapon => Data.GuideMission.Type is eMissionType.WEAPON_SWITCH or eMissionType.USE_SPEAR_SKILL or eMissionType.USE_SHAN_SKILL
        or eMissionType.EQUIP_WEAPON_SPEAR or eMissionType.EQUIP_WEAPON_SHAN;

    /// <summary>
    /// OfType also drops the empty slots, which are null.
    /// </summary>
    static IEnumerable<EquipmentItem> WornGear =>
        Data.Weapon.ListEquippedItem.OfType<EquipmentItem>().Concat(Data.Armor.DicEquippedItem.Values.OfType<EquipmentItem>());

    /// <summary>For each weapon in use.</summary>
    static IEnumerable<ItemDataCostume> BestCostumes => Data.Weapon.ListEquippedItem.OfType<ItemDataWeapon>()
        .Select(static weapon => Data.Costume.All.Where(costume => costume.Unlocked && costume.WeaponType == weapon.WeaponType)
            .MaxBy(static costume => (costume.SpecItem.rarity, costume.Level))).OfType<ItemDataCostume>();

    /// <summary>A spare card of a higher grade than what lies in its slot.</summary>
    static ItemDataMonsterCard? BetterCard => MonsterCardSystem.GetSpareCards().LastOrDefault(static card => GradeIn(CardSlotFor(card)) < card.SpecItem.rarity);

    /// <summary>The slot that the game chooses or, if it asks, the one of the lowest grade.</summary>
    static int CardSlotFor(ItemDataMonsterCard card) => MonsterCardSystem.SlotFor(card) ?? Enumerable.Range(0, PlayerMonsterCard.Slots).MinBy(GradeIn);

    /// <summary>
    /// An empty slot counts as grade 0, so it loses to a card of any higher grade and is the first
    /// choice when the lowest slot is sought.
    /// </summary>
    static int GradeIn(int cardSlot) => Data.MonsterCard.ListEquippedItem[cardSlot]?.SpecItem.rarity ?? 0;

    public void Dress(eTabMenuType page)
    {
        if (!Driver.OpenPage(page)) return;
        string[] offers = ["goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonAutoEquip"];
        // Exists stops at the first button that works, and the next pass starts again from the
        // front. So growth goes before levels, and levels before equipping. A button has done its
        // work once it is gone; the loop ends when none of the three does.
        while (Array.Exists(offers, offer => Driver.Use(() => Driver.Find(offer), () => Run.Mouse.Find(offer) is null))) { }
    }

    /// <summary>
    /// True for a costume that is not worn yet, and for a worn one that can gain a level.
    /// </summary>
    static bool NeedsCare(ItemDataCostume costume) => !Data.Costume.IsEquipped(costume.Id) || costume.CanLevelUp();

    void Smelt()
    {
        // The piece that needs the least material goes first. The errand is due only if some piece
        // can be smelted, so the result is not null.
        var gear = WornGear.Where(static gear => gear.CanSmelt()).MinBy(static gear => gear.GetSmeltNeedMaterialAmount())!;
        var item = (IItemSmeltHandler)gear;
        if (!Driver.OpenPage(eTabMenuType.HERO_INFO) || !Driver.Open(() => SlotOf((IItemData)gear))) return;
        // Makes sure that the open view shows this very piece, since the button acts on whatever
        // is shown.
        if (Driver.Shown<InventoryInfoView>().Exists(view => view.BindedData == gear))
            Driver.Raise(() => Driver.Find("goSmeltRoot"), () => item.SmeltLevel, gear.CanSmelt);
    }

    void TendCostumes()
    {
        if (!Driver.OpenPage(eTabMenuType.HERO_INFO) || !Driver.Open("btnCostume")) return;
        // The list is fixed before the work starts, because equipping and levelling change what
        // NeedsCare answers.
        foreach (var costume in BestCostumes.Where(NeedsCare).ToList())
        {
            if (PopupManager.GetOpened<PopupCostume>() is not { } wardrobe) return;
            // Weapon types count from 1 and the tabs from 0: type 3 is at Children[2].
            var family = wardrobe.Object.FindBelow("tabGroupWeapon")!.Children[(int)costume.WeaponType - 1];
            if (!Driver.Choose(family.Get<Tab>()) || !Driver.TryTap(CellOf(costume, wardrobe.CostumeInvenView.TrCellRoot))) return;
            // A worn costume may be here only for its levels, and then there is nothing to equip.
            if (!Data.Costume.IsEquipped(costume.Id)) Driver.Use(() => Driver.Find("goEquipButton"), () => Data.Costume.IsEquipped(costume.Id));
            Driver.Raise(() => Driver.Find("btnLevelUp"), () => costume.Level, costume.CanLevelUp);
        }
    }

    void Transcend()
    {
        // The position of a button gives its grade: the first is grade 4, the second grade 5. The
        // buttons are collected before any is pressed.
        foreach (var (road, button) in Run.Mouse.FindAll("goLevelUpBtnOn").Index().ToList())
        {
            int grade = LowestCostumeGrade + road;
            while (Data.Costume.CanLevelUpTranscendence(grade)
                && Driver.Use(() => Driver.Reach(button), () => Data.Costume.GetCurrTranscendenceLevel(grade))) { }
        }
    }

    void WearCards()
    {
        if (!OpenCards()) return;
        // BetterCard is worked out again after each card, so the loop ends when no spare card
        // beats its slot.
        while (BetterCard is { } card && Select(card))
        {
            // The slot is chosen before equipping, because the new card changes the grades that
            // the choice rests on.
            int slot = CardSlotFor(card);
            // If the card is not worn after the first tap, the game is asking for a slot, and the
            // chosen one is tapped.
            if (Driver.TryTap("goButtonEquip") && !card.IsEquipped) Driver.TryTap(Run.Mouse.FindAll("btnSlot").ElementAtOrDefault(slot));
            // Without this exit the same card would be picked again and again.
            if (!card.IsEquipped) return;
            Driver.Successes++;
        }
    }

    void UpgradeCard()
    {
        // Takes the worn card of the lowest level that can still grow; null if no card is worn or
        // each is at its maximum.
        var card = Data.MonsterCard.ListEquippedItem.OfType<ItemDataMonsterCard>().Where(static card => !card.IsMaxLevel()).MinBy(static card => card.Level);
        if (card is not null && OpenCards() && Select(card) && Driver.Open("goLevelUp") && Driver.TryTap("goButtonAutoSelectOn"))
            Driver.Use(() => Driver.Find("goButtonLevelUpOn"), static () => Data.MonsterCard.Items.Count);
    }

    /// <summary>
    /// A change in the number of cards owned is the proof that the decomposition went through.
    /// </summary>
    void DecomposeCards() => _ = OpenCards() && Driver.Open("btnDecomposition") && Driver.TryTap("btnAutoAdd")
        && Driver.Use(() => Driver.Find("goDecompositionBtn_On"), static () => Data.MonsterCard.Items.Count);

    bool OpenCards() => Driver.OpenPage(eTabMenuType.HERO_INFO) && Driver.Open("btnMonsterCard");

    bool Select(ItemDataMonsterCard card)
    {
        if (Run.Mouse.Find("scroller")?.Get<CellList>() is not { } list) return false;
        // Turns the wheel as often as there are entries, which brings the list to one end from any
        // position. The search then goes back one notch at a time, at most once per entry.
        Run.Mouse.Wheel(list.Object, list.Count);
        for (int turns = 0; Cell() is null && turns < list.Count; turns++) Run.Mouse.Wheel(list.Object, -1);
        return Driver.TryTap(Cell());

        // Looked up anew after each notch, because scrolling changes which cell can be reached. A
        // cell that exists but is covered doesn't count.
        SceneObject? Cell() => list.Object.GetAllBelow<CellMonsterCard>().Find(cell => cell.Data == card && Run.Mouse.Reaches(cell.Object))?.Object;
    }

    void EnchantSouvenirs()
    {
        // Each button is pressed until it turns grey or a press has no effect, then the next one
        // follows.
        foreach (var button in Driver.Shown<PayButton>().Select(static button => button.Object).Where(static button => button.Name == "btnEnchant"))
            while (!button.IsGrey() && Driver.Use(() => Driver.Reach(button))) { }
    }

    void SavePreset()
    {
        if (!Driver.Open("btnStagePreset", "btnSavePreset")) return;
        // The name has to be typed before the save button is used.
        Run.Mouse.Type("Stages");
        Driver.Use("btnSaveName");
    }

    /// <summary>
    /// Null if the item lies in none of the slots.
    /// </summary>
    SceneObject? SlotOf(IItemData item) => Run.Mouse.FindAll("listSlot").FirstOrDefault(slot => CellOf(item, slot) is not null);

    /// <summary>
    /// Compares ids, not objects, so a cell bound to another object for the same item still
    /// matches.
    /// </summary>
    static SceneObject? CellOf(IItemData item, SceneObject list) => list.GetAllBelow<CellItemView>().Find(cell => cell.BindedData?.Id == item.Id)?.Object;
}
