namespace Thornvale.Balance.Tables;

/// <summary>The names of rarities, weapon families and armour as they stand in keys and sprite names.</summary>
static class Grades
{
    public static readonly string[] Rarity = ["", "C", "B", "A", "S", "SS", "SSS"];
    public static readonly string[] Family = ["", "Rapier", "Hammer", "Gatling", "Spear", "Crossbow", "Shan"];
    public static readonly string[] Armour = ["", "Helmet", "Shirts", "Necklace", "Ring"];
    public static readonly string[] Biome = ["", "Forest", "Desert", "Ocean", "SnowField", "Volcano", "Sky"];

    /// <summary>Four steps a rarity: the place of an item in the line of its kind, from 0.</summary>
    public static int Place(int rarity, int step) => 4 * (rarity - 1) + step - 1;

    public static IEnumerable<(int Rarity, int Step)> Steps =>
        from rarity in Enumerable.Range(1, 6)
        from step in Enumerable.Range(1, 4)
        select (rarity, step);
}
