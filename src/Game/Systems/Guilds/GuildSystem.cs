namespace Thornvale.Game.Systems.Guilds;

/// <summary>The player's guild. He has none yet.</summary>
public static partial class GuildSystem
{
    /// <summary>The guild service is being asked, and the player has to wait for it.</summary>
    public static bool IsLoading => false;

    /// <summary>None until the server has told of it.</summary>
    public static WrapGuildRaidInfo? GuildRaidInfo => null;

    /// <summary>Asks for his guild once the guilds are open to him.</summary>
    public static void TryInitialize() { }

    /// <summary>Tells the guild how far the player has come.</summary>
    /// <param name="isLoading">Waits for the network if it must, with the loading sign.</param>
    public static GameTask<bool> UpdateMemberMetadataAsync(bool isLoading) => new(false);
}
