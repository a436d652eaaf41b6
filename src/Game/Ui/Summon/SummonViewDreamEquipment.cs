namespace Thornvale.Game.Ui.Summon;

/// <summary>The banner of the dream's weapons.</summary>
public sealed class SummonViewDreamEquipment : SummonViewLevelled
{
    public override SummonData? Record => Summons.Find(eSummonType.DREAM_EQUIPMENT);
}
