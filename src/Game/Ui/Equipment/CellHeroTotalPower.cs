using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>Shows the hero's total power, which changes with his weapon and his buffs like the stats beside it.</summary>
public sealed class CellHeroTotalPower : Component
{
    RisingNumber txtValue = null!;

    public void UpdateView() => txtValue.CountTo(HeroStatModule.lastHeroTotalPower);

    protected override void Enabled() => txtValue.Show(HeroStatModule.lastHeroTotalPower, AmountFormats.WriteAlphabet);

    protected override void Update() => UpdateView();
}
