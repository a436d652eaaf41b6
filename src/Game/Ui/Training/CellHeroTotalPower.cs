using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Training;

/// <summary>The hero's power, counting along with whatever changes it.</summary>
public sealed class CellHeroTotalPower : Component
{
    RisingNumber txtValue = null!;

    protected override void Enabled() => txtValue.Show(HeroStatModule.lastHeroTotalPower, AmountFormats.WriteAlphabet);

    protected override void Update() => txtValue.CountTo(HeroStatModule.lastHeroTotalPower);
}
