namespace Thornvale.Game.Ui.Battle;

/// <summary>The mark of one buff in a <see cref="BuffUI"/>.</summary>
public sealed class CellBuff : Component
{
    public Buff? BindedBuff { get; private set; }

    public void InitCell(Buff buff) => BindedBuff = buff;
}
