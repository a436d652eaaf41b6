using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Training;

/// <summary>The hero's total power, animated on every change.</summary>
public sealed class CellHeroTotalPower : Component
{
    RisingNumber txtValue = null!;

    public void UpdateView() => txtValue.CountTo(HeroStatModule.lastHeroTotalPower);

    protected override void Enabled() => txtValue.Show(HeroStatModule.lastHeroTotalPower, AmountFormats.WriteAlphabet);

    protected override void Update() => UpdateView();
}
