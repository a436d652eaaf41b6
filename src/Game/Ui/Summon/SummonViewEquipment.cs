/*
 * Feeds the levelled summon view with the equipment record, looked up on each read.
 */
namespace Thornvale.Game.Ui.Summon;

public sealed class SummonViewEquipment : SummonViewLevelled
{
    public override SummonData? Record => Summons.Find(eSummonType.EQUIPMENT);
}
