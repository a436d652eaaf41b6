namespace Thornvale.Game.Ui.Summon;

/// <summary>The ring summon, hosted by the raid shop.</summary>
public sealed class RingSummonView : SummonViewBase
{
    public override SummonData? Record => Summons.Find(eSummonType.RING);
}
