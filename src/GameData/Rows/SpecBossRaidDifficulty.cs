/*
 * Maps a main and a sub index of raid difficulty to a stage order.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidDifficulty : SpecRow
{
    public int main_idx;
    public int sub_idx;
    public int stage_order;
}
