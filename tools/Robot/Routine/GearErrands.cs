using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Systems.Cards;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>The hero's page: equipment, smelting, the album, costumes, cards, souvenirs and presets.</summary>
public sealed class GearErrands(Hand hand) : Errands(hand)
{
    const int SpareCardsKept = 25, LowestCostumeGrade = 4;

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
        new("preset", () => IsOpen(eContentUnlockKey.PRESET) && Hand.Diary.TimesOf("preset") == 0, SavePreset),
    ];

    /// <summary>Equipping the best gear now could take away the weapon that the guide asks for.</summary>
    static bool IsLearningAWeapon => Data.GuideMission.Type is eMissionType.WEAPON_SWITCH or eMissionType.USE_SPEAR_SKILL or eMissionType.USE_SHAN_SKILL
        or eMissionType.EQUIP_WEAPON_SPEAR or eMissionType.EQUIP_WEAPON_SHAN;

    static IEnumerable<EquipmentItem> WornGear => Data.Weapon.ListEquippedItem.OfType<EquipmentItem>().Concat(Data.Armor.DicEquippedItem.Values.OfType<EquipmentItem>());

    /// <summary>For each weapon in use.</summary>
    static IEnumerable<ItemDataCostume> BestCostumes => Data.Weapon.ListEquippedItem.OfType<ItemDataWeapon>()
        .Select(static weapon => Data.Costume.All.Where(costume => costume.Unlocked && costume.WeaponType == weapon.WeaponType)
            .MaxBy(static costume => (costume.SpecItem.rarity, costume.Level))).OfType<ItemDataCostume>();

    /// <summary>A spare card of a kind that he doesn't wear, or of a higher grade than the one he wears.</summary>
    static ItemDataMonsterCard? BetterCard => MonsterCardSystem.GetSpareCards().LastOrDefault(static card => !Data.MonsterCard.ListEquippedItem
        .Any(worn => worn?.SpecItem.sub_type == card.SpecItem.sub_type && worn.SpecItem.rarity >= card.SpecItem.rarity));

    public void Dress(eTabMenuType page)
    {
        if (!Hand.OpenPage(page)) return;
        string[] offers = ["goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonAutoEquip"];
        while (Array.Exists(offers, offer => Hand.Use(() => Hand.Find(offer), () => Run.Mouse.Find(offer) is null))) { }
    }

    static bool NeedsCare(ItemDataCostume costume) => !Data.Costume.IsEquipped(costume.Id) || costume.CanLevelUp();

    void Smelt()
    {
        var gear = WornGear.Where(static gear => gear.CanSmelt()).MinBy(static gear => gear.GetSmeltNeedMaterialAmount())!;
        var item = (IItemSmeltHandler)gear;
        if (!Hand.OpenPage(eTabMenuType.HERO_INFO) || !Hand.Open(() => SlotOf((IItemData)gear))) return;
        if (Hand.Shown<InventoryInfoView>().Exists(view => view.BindedData == gear)) Hand.Raise(() => Hand.Find("goSmeltRoot"), () => item.SmeltLevel, gear.CanSmelt);
    }

    void TendCostumes()
    {
        if (!Hand.OpenPage(eTabMenuType.HERO_INFO) || !Hand.Open("btnCostume")) return;
        foreach (var costume in BestCostumes.Where(NeedsCare).ToList())
        {
            if (PopupManager.GetOpened<PopupCostume>() is not { } wardrobe) return;
            var family = wardrobe.Object.FindBelow("tabGroupWeapon")!.Children[(int)costume.WeaponType - 1];
            if (!Hand.Choose(family.Get<Tab>()) || !Hand.TryTap(CellOf(costume, wardrobe.CostumeInvenView.TrCellRoot))) return;
            if (!Data.Costume.IsEquipped(costume.Id)) Hand.Use(() => Hand.Find("goEquipButton"), () => Data.Costume.IsEquipped(costume.Id));
            Hand.Raise(() => Hand.Find("btnLevelUp"), () => costume.Level, costume.CanLevelUp);
        }
    }

    void Transcend()
    {
        foreach (var (road, button) in Run.Mouse.FindAll("goLevelUpBtnOn").Index().ToList())
        {
            int grade = LowestCostumeGrade + road;
            while (Data.Costume.CanLevelUpTranscendence(grade) && Hand.Use(() => Hand.Reach(button), () => Data.Costume.GetCurrTranscendenceLevel(grade))) { }
        }
    }

    void WearCards()
    {
        if (!OpenCards()) return;
        while (BetterCard is { } card && Select(card) && Hand.TryTap("goButtonEquip"))
        {
            if (!card.IsEquipped) Hand.TryTap("btnSlot");
            if (!card.IsEquipped) return;
            Hand.Deeds++;
        }
    }

    void UpgradeCard()
    {
        var card = Data.MonsterCard.ListEquippedItem.OfType<ItemDataMonsterCard>().Where(static card => !card.IsMaxLevel()).MinBy(static card => card.Level);
        if (card is not null && OpenCards() && Select(card) && Hand.Open("goLevelUp") && Hand.TryTap("goButtonAutoSelectOn"))
            Hand.Use(() => Hand.Find("goButtonLevelUpOn"), static () => Data.MonsterCard.Items.Count);
    }

    void DecomposeCards() => _ = OpenCards() && Hand.Open("btnDecomposition") && Hand.TryTap("btnAutoAdd")
        && Hand.Use(() => Hand.Find("goDecompositionBtn_On"), static () => Data.MonsterCard.Items.Count);

    bool OpenCards() => Hand.OpenPage(eTabMenuType.HERO_INFO) && Hand.Open("btnMonsterCard");

    bool Select(ItemDataMonsterCard card)
    {
        if (Run.Mouse.Find("scroller")?.Get<CellList>() is not { } list) return false;
        Run.Mouse.Wheel(list.Object, list.Count);
        for (int turns = 0; Cell() is null && turns < list.Count; turns++) Run.Mouse.Wheel(list.Object, -1);
        return Hand.TryTap(Cell());

        SceneObject? Cell() => list.Object.GetAllBelow<CellMonsterCard>().Find(cell => cell.Data == card && Run.Mouse.Reaches(cell.Object))?.Object;
    }

    void EnchantSouvenirs()
    {
        foreach (var button in Hand.Shown<PayButton>().Select(static button => button.Object).Where(static button => button.Name == "btnEnchant"))
            while (!button.IsGrey() && Hand.Use(() => Hand.Reach(button))) { }
    }

    void SavePreset()
    {
        if (!Hand.Open("btnStagePreset", "btnSavePreset")) return;
        Run.Mouse.Type("Stages");
        Hand.Use("btnSaveName");
    }

    SceneObject? SlotOf(IItemData item) => Run.Mouse.FindAll("listSlot").FirstOrDefault(slot => CellOf(item, slot) is not null);

    static SceneObject? CellOf(IItemData item, SceneObject list) => list.GetAllBelow<CellItemView>().Find(cell => cell.BindedData?.Id == item.Id)?.Object;
}
