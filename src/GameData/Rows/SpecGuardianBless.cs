/*
 * Pairs a guardian bless grade with a hero effect and a first-slot flag.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuardianBless : SpecRow
{
    public int grade;
    public int only_first_slot;
    public eHeroEffect effect_key;
    public long effect_value;
}
