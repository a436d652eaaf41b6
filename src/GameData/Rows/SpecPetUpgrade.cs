/*
 * Gives the material count for a pet upgrade level; one row can serve several rarities, which
 * isInRarity tests.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecPetUpgrade : SpecRow
{
    public List<int> rarities = [];
    public int level;
    public long material_count;

    public bool isInRarity(int rarity) => rarities.Contains(rarity);
}
