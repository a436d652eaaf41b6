using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Dresses the figure beside it as the hero, and lets him breathe whatever the game's time does.</summary>
public sealed class HeroFigure : Component
{
    const string Idle = nameof(eAnimKey.Idle), Victory = "Victory";

    FigureView View => Get<FigureView>()!;

    /// <summary>In the costume that he wears with this weapon.</summary>
    public void Show(eWeaponType weaponType)
    {
        bool isAnother = View.Figure != AnimModelSpine.HeroFigureOf(weaponType);
        View.ShowHero(weaponType);
        View.Puppet.HasShadow = true;
        if (isAnother) View.Motion = Idle;
    }

    public void Cheer()
    {
        View.Puppet.Play(Victory);
        View.Puppet.Queue(Idle, loop: true);
    }
}
