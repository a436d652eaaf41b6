namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidDifficulty
{
    public int id;
    public int main_idx;
    public int sub_idx;
    public int stage_order;
}
