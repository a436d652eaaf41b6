namespace Thornvale.Game.Ui.Ranking;

/// <summary>One row of a ranking.</summary>
/// <param name="stage">The order of the best stage; 0 for none.</param>
/// <param name="costume">The item whose icon is the portrait; 0 for the default one.</param>
public sealed record ClientRankInfo(int rank, int level, string nickName, int stage, int costume)
{
    const int WeaponSlots = 3;

    static PlayerData Player => PDManager.Data;

    public static ClientRankInfo Of(RankListInfo row) =>
        new(row.Rank, row.Level, row.NickName, row.Stage, CostumeOf(row.EquippedWeapons, row.EquippedCostumes.Values));

    public static ClientRankInfo OfPlayer(MyRankInfo rank) =>
        new(rank.Rank, Player.Level.Level, Player.Profile.GetUserNickName(), rank.Score, Rarest(Player.Costume.DicEquippedItem.Values));

    /// <summary>The rarest equipped costume whose family matches an equipped weapon. Ids that this client doesn't know are skipped.</summary>
    public static int CostumeOf(IEnumerable<int> weaponIds, IEnumerable<string> costumeIds)
    {
        var weaponTypes = weaponIds.Take(WeaponSlots).Select(static id => Player.Weapon.DicItems.GetValueOrDefault(id)?.WeaponType).ToList();
        return Rarest(costumeIds
            .Select(static text => int.TryParse(text, out int id) ? Player.Costume.DicItems.GetValueOrDefault(id) : null)
            .Where(costume => costume is not null && weaponTypes.Contains(costume.WeaponType)));
    }

    static int Rarest(IEnumerable<ItemDataCostume?> costumes) =>
        costumes.OfType<ItemDataCostume>().MaxBy(static costume => costume.SpecItem.TotalRarity)?.Id ?? 0;
}
