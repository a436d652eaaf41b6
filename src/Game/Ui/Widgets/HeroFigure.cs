namespace Thornvale.Game.Ui.Widgets;

/// <summary>Dresses the figure beside it as the hero, and lets him breathe whatever the game's time does.</summary>
public sealed class HeroFigure : Component
{
    const string Idle = nameof(eAnimKey.Idle), Victory = "Victory";

    FigureView View => Get<FigureView>()!;

    /// <summary>In the costume that he wears with this weapon.</summary>
    public void Show(eWeaponType weaponType)
    {
        string figure = AnimModelSpine.HeroFigureOf(weaponType);
        if (View.Figure != figure) (View.Figure, View.Motion) = (figure, Idle);
        View.Puppet.UsesRealTime = true;
        View.Puppet.SetCurHeroCostumeSkin(Utils.GetHeroTailString(), weaponType);
    }

    public void Cheer()
    {
        View.Puppet.Play(Victory);
        View.Puppet.Queue(Idle, loop: true);
    }
}
