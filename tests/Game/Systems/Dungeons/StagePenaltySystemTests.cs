/*
 * Checks the rules that a dungeon stage lays on the player. InitData loads the penalties of a
 * stage, HasData tells that they are loaded, and HasKey also depends on the battle mode that has
 * been entered. InViolate needs none of this state: it compares a preset with a given penalty row.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Tests.Data.Player;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Systems;

public class StagePenaltySystemTests : GameTest
{
    [Theory]
    [InlineData(eBattleMode.TRIAL_TOWER, .25f)]
    [InlineData(eBattleMode.STAGE, 0)]
    [InlineData(eBattleMode.DREAM, 0)]
    public void Penalties_are_in_force_only_where_they_belong(eBattleMode mode, float expected)
    {
        // Values are kept in ten-thousandths, so 2500 is read back as a rate of .25.
        TestPlayer.New(data => data.SpecTrialTowerPenalty.Add(AutoEquipSystemTests.Penalty(eStagePenalty.SWAP_COOLTIME_RATE_UP, 2500)));
        Assert.False(StagePenaltySystem.HasData());

        StagePenaltySystem.InitData(eDungeonType.TRIAL_TOWER, 1);
        Assert.True(StagePenaltySystem.HasData());
        EmptyScene.Enter(mode);
        Assert.Equal(expected > 0, StagePenaltySystem.HasKey(eStagePenalty.SWAP_COOLTIME_RATE_UP, out float rate));
        Assert.Equal(expected, rate, 4);
        // Without arguments InitData clears the loaded penalties, which would otherwise outlast
        // the dungeon.
        StagePenaltySystem.InitData();
        Assert.False(StagePenaltySystem.HasData());
    }

    [Theory]
    [InlineData(eStagePenalty.NOT_AVAILABLE_RAPIER, true)]
    [InlineData(eStagePenalty.NOT_AVAILABLE_HAMMER, false)]
    [InlineData(eStagePenalty.NOT_AVAILABLE_COSTUME_ICE, true)]
    [InlineData(eStagePenalty.NOT_AVAILABLE_COSTUME_FIRE, false)]
    [InlineData(eStagePenalty.NOT_AVAILABLE_GUARDIAN, true)]
    [InlineData(eStagePenalty.NOT_AVAILABLE_CRITICAL_HIT, false)]
    public void A_loadout_may_break_the_rules(eStagePenalty penalty, bool isBroken)
    {
        TestPlayer.New();
        // The preset holds a rapier, an ice costume and a guardian, so bans on a hammer or a fire
        // costume are kept. The ids 0 and 999 must not upset the check, and a ban on critical hits
        // concerns no equipment.
        var preset = new DungeonPreset { EquipedWeaponIds = { 0, Rapier, 999 }, EquipedCostumeIds = { RapierCostume, 0 }, SelectedGuardianId = Phoenix };

        Assert.Equal(isBroken, StagePenaltySystem.InViolate(preset, AutoEquipSystemTests.Penalty(penalty)));
        Assert.False(StagePenaltySystem.InViolate(new DungeonPreset { EquipedWeaponIds = { 0, 0 } }, AutoEquipSystemTests.Penalty(penalty)));
    }
}
