namespace Thornvale.Game.Systems;

/// <summary>Follows the season of the boss raid. There is none yet.</summary>
public static partial class BossRaidSystem
{
    /// <summary>By the player's best stage.</summary>
    public static int Difficulty => 0;

    public static void Init() { }
}
