namespace Thornvale.Game.Systems;

/// <summary>The traits at work. There are none yet.</summary>
public static partial class TraitSystem
{
    public static void Init() { }
}
