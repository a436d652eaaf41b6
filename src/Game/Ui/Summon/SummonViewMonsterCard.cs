namespace Thornvale.Game.Ui.Summon;

/// <summary>The banner of the monster cards.</summary>
public sealed class SummonViewMonsterCard : SummonViewBase
{
    public override SummonData? Record => Summons.Find(eSummonType.MONSTER_CARD);
}
