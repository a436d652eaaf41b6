/*
 * Checks how the best weapons, costumes and armour are chosen, for the player himself and for
 * dungeon presets with penalties. The first flag of the AutoEquip methods makes a trial run: with
 * true they only tell whether something better is there, with false they carry it out or deliver
 * the proposal. The tests therefore often ask first, act next, and ask again to see that nothing
 * is left to improve. Penalty builds rule rows, which StagePenaltySystemTests uses as well.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.GameData.Tables;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Systems;

public class AutoEquipSystemTests : GameTest
{
    /// <summary>The items that the player owns besides the equipped first rapier, and the weapon expected in the first slot afterwards.</summary>
    [Theory]
    [InlineData("", Rapier)]
    [InlineData("10102", Rapier)] // of a better grade, but no stronger
    [InlineData("10201", Rapier)]
    [InlineData("10201:2", Hammer)]
    [InlineData("10201:2 10102:2", BetterRapier)] // both are stronger: the current family is preferred
    public void The_stronger_weapon_is_taken(string owned, int expected)
    {
        var player = TestPlayer.New();
        // Each entry is an id, with a colon if the weapon is to gain a level. The number after the
        // colon is not read: "10201:2" calls AddLevel once, from level 1 to 2. An empty text gives
        // no entries, where int.Parse would otherwise fail.
        foreach (string[] item in owned.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(item => item.Split(':')))
        {
            var weapon = player.Weapon.DicItems[int.Parse(item[0])];
            player.Weapon.AddItem(weapon.Id, 5);
            if (item.Length > 1) weapon.AddLevel();
        }
        bool isBetter = expected != Rapier;

        // The trial run reports the improvement but must leave the first rapier in its slot.
        Assert.Equal(isBetter, AutoEquipSystem.AutoEquipWeaponAndCostume(true, out _));
        Assert.Equal(Rapier, player.Weapon.ListEquippedId[0]);
        // The real run returns true even if nothing changes; the list of changed items, empty in
        // that case, tells the difference.
        Assert.True(AutoEquipSystem.AutoEquipWeaponAndCostume(false, out var changed));
        Assert.Equal(isBetter ? [expected] : [], changed.Select(item => item.Id));
        Assert.Equal(expected, player.Weapon.ListEquippedId[0]);
        Assert.False(AutoEquipSystem.AutoEquipWeaponAndCostume(true, out _));
    }

    [Fact]
    public void A_costume_can_decide()
    {
        var player = TestPlayer.New(GivePower);
        // A single hammer loses to the rapier, as the case "10201" above shows. Here it wins
        // because its costume adds the attack power from GivePower, so weapon and costume have to
        // be judged as a pair.
        player.Weapon.AddItem(Hammer, 1);
        player.Costume.AddItem(HammerCostume, 1);

        AutoEquipSystem.AutoEquipWeaponAndCostume(false, out _);

        Assert.Equal((Hammer, HammerCostume), (player.Weapon.ListEquippedId[0], player.Costume.DicEquippedItem[eWeaponType.HAMMER]?.Id));
    }

    [Fact]
    public void Armour_goes_by_grade()
    {
        var player = TestPlayer.New(data =>
        {
            for (int id = 20402; id <= 20403; id++)
            {
                // OtherRing is skipped because the small game data has it already; a second row
                // would repeat its id. Subtracting 98 turns 20402 and 20403 into the necklaces
                // 20304 and 20305.
                if (id != OtherRing) AddItem(data, id, eItemMainType.ARMOR, (int)eArmorType.RING, step: 2, stats: 1);
                AddItem(data, id - 98, eItemMainType.ARMOR, (int)eArmorType.NECKLACE, step: 2, stats: 1);
            }
        });
        foreach (int id in new[] { Ring, OtherRing, 20403, 20304, 20305 }) player.Armor.AddItem(id, 1);
        player.Armor.EquipItem(Ring);

        // The trial run stands first on purpose: after the real one it would find nothing to
        // improve.
        Assert.True(AutoEquipSystem.AutoEquipArmor(true, out _) && AutoEquipSystem.AutoEquipArmor(false, out _));

        Assert.Equal((OtherRing, 20305), (player.Armor.DicEquippedItem[eArmorType.RING]?.Id, player.Armor.DicEquippedItem[eArmorType.NECKLACE]?.Id));
        Assert.False(AutoEquipSystem.AutoEquipArmor(true, out _));
    }

    [Fact]
    public void Who_has_put_on_his_best_armour_by_hand_has_done_the_mission_too()
    {
        var player = TestPlayer.New();
        player.Armor.AddItem(Ring, 1);
        // Owning the ring is not enough. The mission counts once it is worn, although no automatic
        // choice has run.
        Assert.Equal(0, MissionConditionSystem.UpdateMissionCount(eMissionType.AUTO_EQUIP_ARMOR, 1));
        player.Armor.EquipItem(Ring);
        Assert.Equal(1, MissionConditionSystem.UpdateMissionCount(eMissionType.AUTO_EQUIP_ARMOR, 1));
    }

    [Fact]
    public void Dungeons_get_proposals_that_keep_to_their_rules()
    {
        var player = TestPlayer.New(GivePower);
        foreach (int id in new[] { Hammer, Gatling }) player.Weapon.AddItem(id, 1);
        foreach (int id in new[] { RapierCostume, HammerCostume }) player.Costume.AddItem(id, 1);
        var preset = player.DungeonPreset.GetDungeonPreset(eDungeonType.TRIAL_TOWER, 1);

        // Ids are listed by slot, with 0 for an empty one, and a costume stands in the slot of its
        // weapon. The gatling has no costume, and the hammer is left out although a slot is free.
        Assert.Equal(("10101 11601 0", "56101 0 0"), Propose(null, out bool isBetter));
        Assert.True(isBetter);
        // The ban moves the hammer and its costume into the first slot. A ban on ice costumes
        // leaves the weapons alone and takes only the costume away.
        Assert.Equal(("10201 11601 0", "56201 0 0"), Propose(Penalty(eStagePenalty.NOT_AVAILABLE_RAPIER), out _));
        Assert.Equal(("10101 11601 0", "0 0 0"), Propose(Penalty(eStagePenalty.NOT_AVAILABLE_COSTUME_ICE), out _));

        // Once the preset holds the proposal, nothing better is found. With rapiers banned the
        // saved loadout breaks the rule, so a legal one counts as better again.
        preset.SaveEquipedWeapon([Rapier, Gatling, 0]);
        preset.SaveEquipedCostume([RapierCostume, 0, 0]);
        Propose(null, out isBetter);
        Assert.False(isBetter);
        Propose(Penalty(eStagePenalty.NOT_AVAILABLE_RAPIER), out isBetter);
        Assert.True(isBetter);

        (string, string) Propose(IPenaltyData? penalties, out bool isBetter)
        {
            // Only the trial run answers whether the proposal is better; the second call is made
            // for its lists.
            AutoEquipSystem.AutoEquipByPenalty(preset, penalties, true, out isBetter);
            var (weapons, costumes) = AutoEquipSystem.AutoEquipByPenalty(preset, penalties, false, out _);
            return (string.Join(' ', weapons!), string.Join(' ', costumes!));
        }
    }

    /// <summary>
    /// A row with a single rule. TidyData has to run after the fields are set and before the row is
    /// used.
    /// </summary>
    internal static SpecTrialTowerPenalty Penalty(eStagePenalty type, int value = 0)
    {
        var row = new SpecTrialTowerPenalty { id = 1, penalty_type_1 = type, penalty_value_1 = value };
        row.TidyData();
        return row;
    }

    /// <summary>
    /// All enchant levels get the same bonus, so a costume gives its power whatever its level.
    /// </summary>
    static void GivePower(InnerDatas data)
    {
        foreach (var level in data.SpecCostumeEnchant) (level.equip_effect_key, level.equip_effect_value) = (eHeroEffect.ATK_POWER_RATE_UP, 2500);
    }
}
