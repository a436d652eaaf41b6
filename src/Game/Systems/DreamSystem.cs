namespace Thornvale.Game.Systems;

/// <summary>Follows the seasons of the dream. It is closed yet.</summary>
public static partial class DreamSystem
{
    public static void Init() { }
}
