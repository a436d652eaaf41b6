using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows the hero in the figure view on the same object, idling on real time.</summary>
public sealed class HeroFigure : Component
{
    const string Idle = nameof(eAnimKey.Idle), Victory = "Victory";

    FigureView View => Get<FigureView>()!;

    /// <summary>Uses the costume equipped for this weapon.</summary>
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
