namespace Thornvale.Game.Battle.Units;

/// <summary>An icon in a row of buffs.</summary>
public sealed class CellBuff : Component
{
    public Buff? BindedBuff { get; private set; }

    public Image? sprBuff;

    public void InitCell(Buff buff) => BindedBuff = buff;
}
