/*
 * Pins down how a player's weapons, armor and pets are owned, upgraded, equipped and saved,
 * against a small set of game data. Tests start from a fresh player, change it through the same
 * methods the game calls, and read back the resulting ids, amounts and stats. The last two tests
 * go through the test server's documents instead: they save or plant a record, load it, and look
 * at what loading repaired or kept. Server and game data are reached through static members of
 * TestPlayer, so New has to come before Save, Put or Load.
 */
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Data.Player.Items;

public class EquipmentTests : GameTest
{
    [Fact]
    public void A_new_player_holds_the_starting_weapon()
    {
        var weapons = TestPlayer.New().Weapon;

        Assert.Equal([Rapier, 0, 0], weapons.ListEquippedId);
        Assert.Equal((Rapier, 1, true), (weapons.CurUsed!.Id, weapons.CurUsed.Amount, weapons.CurUsed.Unlocked));
        // DicItems lists weapons the player does not own as well, so being in it says nothing
        // about ownership; Unlocked does.
        Assert.All(weapons.DicItems.Values.Where(weapon => weapon.Id != Rapier), weapon => Assert.False(weapon.Unlocked));
    }

    /// <summary>
    /// The bonuses add up and do not multiply: the rows fit 10 attack per level and 20 per
    /// smelting, so level 3 with two smeltings gives 100 + 20 + 40 = 160, where multiplying would
    /// give 168. The value for owning the weapon is a tenth of the attack in each row.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 100, 0, 10)]
    [InlineData(2, 0, 110, 5, 11)]
    [InlineData(1, 3, 160, 0, 16)]
    [InlineData(3, 2, 160, 50, 16)]
    public void Levels_and_smelting_raise_the_stats(int level, int smelted, double attack, double health, double attackWhenOwned)
    {
        var weapon = TestPlayer.New().Weapon.CurUsed!;
        while (weapon.Level < level) Assert.True(weapon.AddLevel());
        while (weapon.SmeltLevel < smelted) Assert.True(weapon.AddSmeltLevel());

        Assert.Equal((attack, health), (ValueOf(eStat.atk_power), ValueOf(eStat.max_hp)));
        Assert.Equal(attackWhenOwned, weapon.DicBasicStatModifier[eStat.atk_power].Value);

        // A stat the weapon does not raise has no entry, which counts as 0 here, as for health at
        // level 1.
        double ValueOf(eStat stat) => weapon.DicStatModifier.GetValueOrDefault(stat)?.Value ?? 0;
    }

    [Theory]
    [InlineData(1, 1, false, false)]
    [InlineData(1, 2, true, false)]
    [InlineData(3, 3, false, false)]
    [InlineData(3, 4, false, true)]
    public void Copies_pay_for_levels_and_at_the_top_for_a_merge(int level, int copies, bool canLevelUp, bool canMerge)
    {
        var weapon = TestPlayer.New().Weapon.CurUsed!;
        while (weapon.Level < level) weapon.AddLevel();
        // Tops the stack up to exactly the wanted number of copies, whatever the player started
        // with.
        weapon.Increase(copies - weapon.Amount);

        Assert.Equal((canLevelUp, canMerge), (weapon.CanLevelUp(), weapon.CanMerge()));
        // AddLevel does not look at the copies: in the first row CanLevelUp is false, yet the
        // level rises. It refuses at level 3 alone, so callers must check and pay first.
        Assert.Equal(level < 3, weapon.AddLevel());
    }

    [Fact]
    public void The_best_of_a_line_can_not_be_merged()
    {
        var weapon = TestPlayer.New().Weapon.GetWeaponData(BetterRapier)!;
        // With plenty of copies and the highest level reached below, the missing next weapon is
        // what is left to forbid the merge.
        weapon.Increase(10);
        while (weapon.AddLevel()) { }

        Assert.False(weapon.CanMerge());
    }

    [Fact]
    public void Rings_are_not_smelted()
    {
        var player = TestPlayer.New();
        player.Currency.Add(eCurrencyType.SMELT_STONE, 5);

        // The helmet shows that the stones suffice, so the ring's refusal must come from its type.
        Assert.True(player.Armor.GetArmorData(Helmet)!.CanSmelt());
        // AddSmeltLevel is reached because CanSmelt is false; both have to refuse.
        Assert.False(player.Armor.GetArmorData(Ring)!.CanSmelt() || player.Armor.GetArmorData(Ring)!.AddSmeltLevel());
    }

    [Theory]
    [InlineData(Hammer, 0, true)]
    [InlineData(Hammer, 1, false)]
    [InlineData(Gatling, 1, true)]
    [InlineData(Crossbow, 2, false)] // not owned
    [InlineData(0, 0, false)]
    [InlineData(99, 0, false)]
    public void Each_slot_takes_its_own_families(int id, int slot, bool fits)
    {
        var weapons = TestPlayer.New().Weapon;
        weapons.AddItem(Hammer, 1);
        weapons.AddItem(Gatling, 1);

        Assert.Equal(fits, weapons.EquipItem(id, slot));
        // A refused item must leave the slot as it was: slot 0 keeps the starting Rapier, the
        // others stay 0. Hammer in slot 1 therefore expects 0.
        Assert.Equal(fits ? id : slot == 0 ? Rapier : 0, weapons.ListEquippedId[slot]);
    }

    /// <summary>
    /// Armed means Rapier in slot 0 and Crossbow in slot 2, so asking for the empty slot 1 ends at
    /// 2. With all slots empty there is nothing to pass on to, and the index stays at the wanted 1.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 2)]
    [InlineData(true, 2, 2)]
    [InlineData(false, 1, 1)]
    public void Switching_passes_over_empty_slots(bool isArmed, int wanted, int got)
    {
        var weapons = TestPlayer.New().Weapon;
        weapons.AddItem(Crossbow, 1);
        weapons.EquipItem(Crossbow, 2);
        if (!isArmed) for (int slot = 0; slot < 3; slot++) weapons.UnEquipItem(slot);

        weapons.SetSelectedIdx(wanted);

        Assert.Equal(got, weapons.SelectedIdx);
        Assert.Equal(isArmed ? Crossbow : null, weapons.CurUsed?.Id);
    }

    [Theory]
    [InlineData(ePresetCategory.WEAPON, "DungeonPreset Weapon")]
    [InlineData(ePresetCategory.PET, "DungeonPreset Pet")]
    [InlineData(ePresetCategory.ARMOR, "DungeonPreset")]
    public void Unequipping_queues_the_loadout_and_for_weapons_and_pets_their_record(ePresetCategory kind, string queued)
    {
        var player = TestPlayer.New();

        // Slot 1 of a new player's weapons is already empty, and the records are queued all the
        // same.
        if (kind == ePresetCategory.WEAPON) player.Weapon.UnEquipItem(1);
        else if (kind == ePresetCategory.PET) player.Pet.UnEquipItem(1);
        else player.Armor.UnEquipItem(eArmorType.RING);
        _ = PDManager.SaveImmediately();

        // The names in the test data must be in alphabetical order, since the saved categories are
        // sorted before the comparison. AlwaysSave is left out as it may come with any save.
        Assert.Equal(queued.Split(' '), TestPlayer.Server.Saves[^1].Categories.Except([nameof(eUserData.AlwaysSave)]).Order());
    }

    [Fact]
    public void A_second_ring_takes_the_place_of_the_first()
    {
        var armor = TestPlayer.New().Armor;
        armor.AddItem(Ring, 1);
        armor.AddItem(OtherRing, 1);
        armor.EquipItem(Ring);
        armor.EquipItem(OtherRing);

        Assert.Equal(OtherRing, armor.DicEquippedItem[eArmorType.RING]!.Id);
        Assert.Null(armor.DicEquippedItem[eArmorType.HELMET]);
    }

    [Fact]
    public void What_the_game_data_no_longer_know_is_kept_for_the_day_they_do()
    {
        var player = TestPlayer.New();
        player.Weapon.AddItem(Hammer, 7);
        player.Weapon.EquipItem(Hammer, 0);
        TestPlayer.Save();

        player = TestPlayer.Load(data => data.SpecItem.RemoveAll(item => item.id == Hammer));
        Assert.Null(player.Weapon.CurUsed);
        // The refused copy must not be counted later, so the amount below is still 7 and not 8.
        Assert.False(player.Weapon.AddItem(Hammer, 1));
        TestPlayer.Save();

        player = TestPlayer.Load(data => { });
        Assert.Equal((Hammer, 7), (player.Weapon.CurUsed!.Id, player.Weapon.CurUsed.Amount));
    }

    [Fact]
    public void An_old_save_is_completed()
    {
        TestPlayer.New();
        // This record has one preset with one slot, a selected index beyond it and a single item,
        // so each of these has to be filled up or corrected on loading.
        TestPlayer.Server.Put(eUserData.Weapon, """{"SelectedIdx":2,"Presets":[{"EquippedIds":[0]}],"Items":[{"Id":10201,"Amount":3,"Unlocked":true,"Level":2}]}""");
        TestPlayer.Server.Put(eUserData.Armor, """{"Presets":[{"DicEquippedId":{"2":20201}}]}""");
        var player = TestPlayer.Load();

        Assert.Equal((0, 3), (player.Weapon.SelectedIdx, player.Weapon.Presets.Count));
        Assert.Equal([Rapier, 0, 0], player.Weapon.Presets[0].EquippedIds);
        // Items absent from the save are added and the list follows the game data's order,
        // although the saved item came first.
        Assert.Equal([Rapier, BetterRapier, Hammer, Gatling, Crossbow], player.Weapon.Items.Select(weapon => weapon.Id));
        Assert.Equal(2, player.Weapon.GetWeaponData(Hammer)!.Level);
        Assert.Equal([0, Shirt, 0, 0], player.Armor.Presets[0].DicEquippedId.OrderBy(worn => worn.Key).Select(worn => worn.Value));
    }
}
