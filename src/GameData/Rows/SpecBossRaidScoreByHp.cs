/*
 * Pairs an HP span, min_hp to max_hp, with a raid score.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidScoreByHp : SpecRow
{
    public long min_hp;
    public long max_hp;
    public long reward_score;
}
