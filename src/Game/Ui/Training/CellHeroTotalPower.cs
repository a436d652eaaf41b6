using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Training;

/// <summary>The hero's power, animated on every change.</summary>
public sealed class CellHeroTotalPower : Component
{
    RisingNumber txtValue = null!;

    public void UpdateView() => txtValue.CountTo(ShownPower.Value);

    protected override void Enabled() => txtValue.Show(ShownPower.Value, AmountFormats.WriteAlphabet);

    protected override void Update() => UpdateView();
}
