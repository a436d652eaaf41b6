/*
 * Adds reward and fragment counts to a damage tier of the attribute dungeon.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonAttribute : SpecDamageTier
{
    public long reward_count;
    public long fragment_count;
}
