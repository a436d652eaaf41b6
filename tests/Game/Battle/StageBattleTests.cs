/*
 * Follows a battle through three waits in order: the battle state, a living enemy, the first
 * counted kill.
 */
namespace Thornvale.Game.Tests.Battle;

public sealed class StageBattleTests : BattleTest
{
    [Fact]
    public void The_hero_walks_in_and_fells_his_first_enemy()
    {
        Until(() => Battle.State == eBattleState.BATTLE);
        Until(() => UnitSpawner.ListAlivedEnemy.Count > 0);
        Until(() => Player.AlwaysSave.TotalMonsterKillCount > 0, 20);
    }
}
