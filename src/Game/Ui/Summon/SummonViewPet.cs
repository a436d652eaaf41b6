namespace Thornvale.Game.Ui.Summon;

/// <summary>The banner of the pets.</summary>
public sealed class SummonViewPet : SummonViewLevelled
{
    public override SummonData? Record => Summons.Find(eSummonType.PET);
}
