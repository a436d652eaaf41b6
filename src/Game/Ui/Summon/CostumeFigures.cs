using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Summon;

static class CostumeFigures
{
    /// <summary>Makes the figure the hero in a costume, with the weapon that it belongs to.</summary>
    public static void Dress(this FigureView view, int costumeId)
    {
        var costume = (ItemDataCostume)ItemSystem.GetData(costumeId)!;
        view.Figure = AnimModelSpine.HeroFigureOf(costume.WeaponType);
        view.Puppet.SetInitSkin(costume.SpecCostume.spine_idx.ToString("00"), tail: "");
    }
}
