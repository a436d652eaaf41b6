namespace Thornvale.Game.Ui.Summon;

/// <summary>The banner of the rings, made to lie within a shop.</summary>
public sealed class RingSummonView : SummonViewBase
{
    public override SummonData? Record => Summons.Find(eSummonType.RING);
}
