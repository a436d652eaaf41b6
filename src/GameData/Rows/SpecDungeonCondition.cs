/*
 * Sets a dungeon's ticket item and the limits on gaining tickets by time or ads.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonCondition : SpecRow
{
    public eDungeonType dungeon_type;
    public int ticket_item_id;
    public long ticket_recharge_time;
    public int ticket_recharge_max_count;
    public int ticket_ad_max_count;
}
