/*
 * Describes an attendance reward: a reward id with its count, plus free coins.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecAttendance : SpecRow
{
    public int reward_id;
    public long reward_count;
    public long free_coin_count;
}
