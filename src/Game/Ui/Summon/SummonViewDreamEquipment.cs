/*
 * Feeds the levelled summon view with the dream equipment record, looked up on each read.
 */
namespace Thornvale.Game.Ui.Summon;

public sealed class SummonViewDreamEquipment : SummonViewLevelled
{
    public override SummonData? Record => Summons.Find(eSummonType.DREAM_EQUIPMENT);
}
