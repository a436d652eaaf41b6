namespace Thornvale.Game.Systems.Equipment;

/// <summary>Picks the costume whose icon stands for a player in the rankings.</summary>
public static class PortraitCostume
{
    const int WeaponSlots = 3;

    static PlayerData Player => PDManager.Data;

    /// <summary>The rarest equipped costume whose family matches an equipped weapon, or 0. Ids that this client doesn't know are skipped.</summary>
    public static int Of(IEnumerable<int> weaponIds, IEnumerable<string> costumeIds)
    {
        var weaponTypes = weaponIds.Take(WeaponSlots).Select(static id => Player.Weapon.DicItems.GetValueOrDefault(id)?.WeaponType).ToList();
        return Rarest(costumeIds
            .Select(static text => int.TryParse(text, out int id) ? Player.Costume.DicItems.GetValueOrDefault(id) : null)
            .Where(costume => costume is not null && weaponTypes.Contains(costume.WeaponType)));
    }

    /// <summary>The rarest costume that this player wears, or 0.</summary>
    public static int OfPlayer() => Rarest(Player.Costume.DicEquippedItem.Values);

    static int Rarest(IEnumerable<ItemDataCostume?> costumes) =>
        costumes.OfType<ItemDataCostume>().MaxBy(static costume => costume.SpecItem.TotalRarity)?.Id ?? 0;
}
