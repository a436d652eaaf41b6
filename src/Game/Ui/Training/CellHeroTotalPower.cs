namespace Thornvale.Game.Ui.Training;

/// <summary>The hero's power, counting along with whatever changes it.</summary>
public sealed class CellHeroTotalPower : Component
{
    RisingNumber txtValue = null!;

    protected override void Enabled() => txtValue.Show(HeroStatModule.lastHeroTotalPower, Utils.WriteAlphabet);

    protected override void Update() => txtValue.CountTo(HeroStatModule.lastHeroTotalPower);
}
