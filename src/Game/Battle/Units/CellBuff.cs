using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Units;

/// <summary>One icon of a buff bar.</summary>
public sealed class CellBuff : Component
{
    public Buff? BindedBuff { get; private set; }

    [PublicAPI] public Image? sprBuff;

    public void InitCell(Buff buff) => BindedBuff = buff;
}
