namespace Thornvale.Game.Systems;

/// <summary>The quests at work. There are none yet.</summary>
public static partial class QuestSystem
{
    public static void Init() { }

    public static void Clear() { }
}
