/*
 * Describes a guild emblem choice, placed within its group by order.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SepcGuildEmblem : SpecRow
{
    public int group_id;
    public int order;
}
