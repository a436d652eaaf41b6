/*
 * Holds the score for a raid difficulty, identified by the row id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidScoreByDifficulty : SpecRow
{
    public long score;
}
