/*
 * Shows the current power at once when enabled, then on each frame asks the label to count from
 * ShownPower.Before to ShownPower.Value.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Training;

/// <summary>Shows <see cref="ShownPower"/>, and counts to each new value.</summary>
public sealed class CellHeroTotalPower : Component
{
    RisingNumber txtValue = null!;

    public void UpdateView() => txtValue.CountTo(ShownPower.Value, from: ShownPower.Before);

    protected override void Enabled() => txtValue.Show(ShownPower.Value, AmountFormats.WriteAlphabet);

    protected override void Update() => UpdateView();
}
