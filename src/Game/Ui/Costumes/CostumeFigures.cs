using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>The name, marks and figure of a costume, as all screens show them.</summary>
static class CostumeFigures
{
    public static ItemDataCostume Find(int costumeId) => PDManager.Data.Costume.GetCostumeData(costumeId)!;

    public static string Name(this ItemDataCostume costume) => ("CostumeName_" + costume.SpecCostume.name_key).Localize();

    public static Picture AttributeIcon(this ItemDataCostume costume) =>
        ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite((int)costume.SpecCostume.attribute);

    /// <param name="isLit">False gives the grey icon.</param>
    public static Picture WeaponIcon(this ItemDataCostume costume, bool isLit = true) =>
        ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON).GetSprite((int)costume.WeaponType + (isLit ? 0 : (int)eWeaponType.SHAN));

    /// <summary>Whether the costume is equipped and a weapon of its type is too.</summary>
    public static bool IsInEffect(this ItemDataCostume costume) => PDManager.Data.Costume.IsEquipped(costume.Id)
        && PDManager.Data.Weapon.ListEquippedItem.Any(weapon => weapon?.WeaponType == costume.WeaponType);

    /// <summary>Shows the hero in a costume, holding a weapon of the costume's type.</summary>
    public static void Dress(this FigureView view, int costumeId, string tail = "")
    {
        var costume = Find(costumeId);
        view.Figure = AnimModelSpine.HeroFigureOf(costume.WeaponType);
        view.Puppet.SetInitSkin(costume.SpecCostume.spine_idx.ToString("00"), tail);
    }
}
