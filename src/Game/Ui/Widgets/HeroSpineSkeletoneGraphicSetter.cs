using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Sets a figure view to the hero with a fixed weapon and costume and his current tails.</summary>
public sealed class HeroSpineSkeletoneGraphicSetter : Component
{
    FigureView skeleton = null!;

    public eWeaponType weaponType { get; set; } = eWeaponType.RAPIER;

    /// <summary>The costume's skin index; 0 is the default outfit.</summary>
    public int spine_idx { get; set; }

    protected override void Start()
    {
        skeleton.Figure = AnimModelSpine.HeroFigureOf(weaponType);
        skeleton.Puppet.SetInitSkin(spine_idx.ToString("00"), Utils.GetHeroTailString());
    }
}
