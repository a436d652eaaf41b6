/*
 * Feeds the levelled summon view with the pet record, looked up on each read.
 */
namespace Thornvale.Game.Ui.Summon;

public sealed class SummonViewPet : SummonViewLevelled
{
    public override SummonData? Record => Summons.Find(eSummonType.PET);
}
