/*
 * Describes a guide mission: its goal as a type and value, and its item reward.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuideMission : SpecRow
{
    public int level;
    public eGameTheme theme;
    public eMissionType type;
    public int value;
    public int reward_item_id;
    public long reward_item_count;
    public string? desc_key;
}
