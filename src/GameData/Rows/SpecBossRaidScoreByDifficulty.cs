namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidScoreByDifficulty
{
    public int id;
    public long score;
}
