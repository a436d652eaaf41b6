/*
 * Describes a quest by category, goal and order, with a normal and an ad reward; prev_id refers to
 * another quest.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecQuest : SpecRow
{
    public eQuestCategory category;
    public int prev_id;
    public int order;
    public string? name_key;
    public eMissionType type;
    public int value;
    public int normal_reward_id;
    public long normal_reward_count;
    public int ad_reward_id;
    public long ad_reward_count;
}
