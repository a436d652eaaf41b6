namespace Thornvale.Game.Systems;

/// <summary>Follows the season of the boss raid. There is none yet.</summary>
public static partial class BossRaidSystem
{
    public static void Init() { }
}
