namespace Thornvale.Game.Systems.Raid;

/// <summary>Follows the season of the boss raid. There is none yet.</summary>
public static partial class BossRaidSystem
{
    static BossRaidSystem() => StaticState.ResetBy(static () => CurrBossSpec = null);

    /// <summary>None until the server has named him.</summary>
    public static SpecBossRaidBoss? CurrBossSpec { get; set; }

    /// <summary>The weapon families that the current boss does not ban.</summary>
    public static List<eWeaponType> ListUsableWeapon => [.. Enumerable.Range(1, 6)
        .Where(static family => CurrBossSpec?.HasPenalty((eStagePenalty)family) != true).Select(static family => (eWeaponType)family)];

    /// <summary>Null until the server has told it.</summary>
    public static MyRankInfo? MyRank { get; set; }

    /// <summary>By the player's best stage.</summary>
    public static int Difficulty => 0;

    /// <summary>The end of the season; in the past while there is none.</summary>
    public static DateTime EndDate => DateTime.MinValue;

    public static void Init() { }
}
