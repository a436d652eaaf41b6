/*
 * Gives the buff value of a clover buff type at a level, with its req_value.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecCloverBuff : SpecRow
{
    public eCloverBuffType buff_type;
    public int level;
    public int req_value;
    public long buff_value;
}
