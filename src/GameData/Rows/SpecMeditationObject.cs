/*
 * Describes a meditation block and its reward; type_probability belongs to the type,
 * probability_in_type to the row within that type.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMeditationObject : SpecRow
{
    public eMeditationBlockType type;
    public int type_probability;
    public int probability_in_type;
    public int reward_item_1_id;
    public int reward_1_count;
    public string? image;
}
