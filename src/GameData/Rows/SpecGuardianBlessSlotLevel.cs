/*
 * Sets the unlock condition of a bless slot, as a type and value.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuardianBlessSlotLevel : SpecRow
{
    public int slot_idx;
    public eGuardianSkillUnlockType unlock_type;
    public int unlock_value;
}
