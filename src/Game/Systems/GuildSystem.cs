namespace Thornvale.Game.Systems;

/// <summary>The player's guild. He has none yet.</summary>
public static partial class GuildSystem
{
    /// <summary>Asks for his guild once the guilds are open to him.</summary>
    public static void TryInitialize() { }
}
