/*
 * Checks the loadouts a player saves, the separate ones of certain battles, and the fixed one of
 * the prologue. Default presets are saved from and put back on the player's weapon, relic and card
 * records. Dungeon presets are instead looked up by dungeon and stage and, once bundled, decide
 * what those records report as equipped while such a battle runs. EmptyScene.Enter switches the
 * battle mode for that.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Data.Player.Records;

public class PlayerDungeonPresetTests : GameTest
{
    [Fact]
    public void A_saved_loadout_is_put_on_whole()
    {
        var player = TestPlayer.New();
        var presets = player.DungeonPreset;
        // Saved with the rapier in hand and no relic; both change below so that loading has
        // something to undo.
        presets.SaveDefaultPreset(2, "Rapier");
        player.Weapon.AddItem(Hammer, 1);
        player.Weapon.EquipItem(Hammer, 0);
        player.Relic.EquipRelic(1, Relic);

        presets.LoadDefaultPreset(2);
        // The relic put on later comes off again, so empty slots are restored as well as filled
        // ones.
        Assert.Equal((2, Rapier, 0), (presets.PresetIdx, player.Weapon.CurUsed!.Id, player.Relic.EnumEquippedRelic.Count()));

        // Equipping what is already worn keeps the preset active. A different weapon sets
        // PresetIdx to 0, but the saved preset itself is untouched.
        player.Weapon.EquipItem(Rapier, 0);
        Assert.Equal(2, presets.PresetIdx);
        player.Weapon.EquipItem(Hammer, 0);
        Assert.Equal(0, presets.PresetIdx);
        Assert.Equal("Rapier", presets.GetDefaultPreset(2)!.PresetName);
    }

    /// <summary>
    /// Slots run from 1 to 3. Saving to 0 or 4 does nothing and does not throw.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void Three_loadouts_can_be_saved(int slot, bool isSaved)
    {
        var presets = TestPlayer.New().DungeonPreset;
        presets.SaveDefaultPreset(slot, "New");

        Assert.Equal(isSaved, presets.GetDefaultPreset(slot) is { PresetName: "New" });
    }

    [Fact]
    public void A_card_that_is_gone_leaves_the_saved_loadouts()
    {
        var player = TestPlayer.New();
        player.MonsterCard.AddItem(PlainCard);
        long cid = player.MonsterCard.Items[0].Cid;
        player.MonsterCard.EquipItem(cid, 1);
        player.DungeonPreset.SaveDefaultPreset(1);
        // Taken off first, so that only the saved preset still refers to the card when it is
        // removed.
        player.MonsterCard.UnEquipItem(1);

        player.MonsterCard.RemoveItem(cid);

        Assert.All(player.DungeonPreset.GetDefaultPreset(1)!.EquippedCardIds, card => Assert.Equal(0, card));
    }

    [Fact]
    public void Some_battles_have_loadouts_of_their_own()
    {
        var player = TestPlayer.New();
        player.Weapon.AddItem(Hammer, 1);
        var stage = player.DungeonPreset.GetDungeonPreset(eDungeonType.TRIAL_TOWER, 15);
        stage.SaveEquipedWeapon([0, Gatling, 0]);
        stage.SaveEquipedCostume([0, HammerCostume, 0]);
        // The bundle is made from the presets as they are now, so it comes after the weapon and
        // costume are set and before the battle is entered.
        player.DungeonPreset.MakeDungeonPresetBundle();

        // Outside the tower the ordinary weapons still count, although the preset has been filled.
        Assert.Equal([Rapier, 0, 0], player.Weapon.ListEquippedId);
        EmptyScene.Enter(eBattleMode.TRIAL_TOWER);
        Assert.Equal([0, Gatling, 0], player.Weapon.ListEquippedId);
        Assert.True(player.Costume.IsEquipped(HammerCostume));
    }

    [Fact]
    public void The_prologue_has_a_fixed_loadout()
    {
        var player = TestPlayer.New();
        EmptyScene.Enter(eBattleMode.SCENARIO);
        // The flag and the SCENARIO mode together bring the fixed weapons and guardian; this test
        // saves no preset.
        ScenarioBattleController.IsPrologueSetting = true;
        Assert.Equal([Rapier, Gatling, Crossbow], player.Weapon.ListEquippedId);
        Assert.Equal(101, player.Guardian.EquippedId);
    }

    [Fact]
    public void Loadouts_of_dungeons_are_stored_once_saved_and_unknown_dungeons_are_kept()
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.DungeonPreset, """{"Presets":[{"DungeonType":"TRIAL_TOWER","StageOrder":1},{"DungeonType":"MOON","StageOrder":1}]}""");
        var presets = TestPlayer.Load().DungeonPreset;

        // A stored preset is handed out itself, not as a copy, so edits reach the list.
        Assert.Same(presets.Presets[0], presets.GetDungeonPreset(eDungeonType.TRIAL_TOWER, 1));
        // For a stage without a stored preset the new one stays out of the list until
        // SaveDungeonPreset, even after it has been changed. The unknown MOON entry is kept.
        presets.GetDungeonPreset(eDungeonType.BOSSRAID, 3).SelectGuardian(Phoenix);
        Assert.Equal(2, presets.Presets.Count);
        presets.SaveDungeonPreset();
        Assert.Equal(["TRIAL_TOWER", "MOON", "BOSSRAID"], presets.Presets.Select(preset => preset.DungeonType));
    }

    [Fact]
    public void A_slot_of_a_dungeon_is_emptied_with_its_costume()
    {
        // Both lists have the wrong length on purpose: four weapons are cut to three and one
        // costume is filled up with zeros. Index 1 is then empty in both.
        var preset = new DungeonPreset { EquipedWeaponIds = { 5, 6, 7, 8 }, EquipedCostumeIds = { 9 } };
        preset.RemoveByIndex(1);

        Assert.Equal([5, 0, 7], preset.EquipedWeaponIds);
        Assert.Equal([9, 0, 0], preset.EquipedCostumeIds);
    }
}
