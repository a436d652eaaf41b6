namespace Thornvale.Game.Systems.Guilds;

/// <summary>The chat of the guild. It is silent yet.</summary>
public static partial class GuildChatSystem
{
    public static void Init() { }
}
