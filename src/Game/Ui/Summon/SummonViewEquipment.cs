namespace Thornvale.Game.Ui.Summon;

/// <summary>The banner of weapons and armour.</summary>
public sealed class SummonViewEquipment : SummonViewLevelled
{
    public override SummonData? Record => Summons.Find(eSummonType.EQUIPMENT);
}
