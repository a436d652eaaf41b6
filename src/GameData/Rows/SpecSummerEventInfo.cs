/*
 * Ties a summer event to its pass track and exchange group, which EventRules looks up.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummerEventInfo : SpecRow
{
    public int event_id;
    public int pass_group_id;
    public int exchange_group_id;
}
