using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Makes a figure on a screen the hero, with a weapon, a costume and the tails that he has grown.</summary>
public sealed class HeroSpineSkeletoneGraphicSetter : Component
{
    FigureView skeleton = null!;

    public eWeaponType weaponType { get; set; } = eWeaponType.RAPIER;

    /// <summary>Of the costume; 0 is plain clothes.</summary>
    public int spine_idx { get; set; }

    protected override void Start()
    {
        skeleton.Figure = AnimModelSpine.HeroFigureOf(weaponType);
        skeleton.Puppet.SetInitSkin(spine_idx.ToString("00"), Utils.GetHeroTailString());
    }
}
