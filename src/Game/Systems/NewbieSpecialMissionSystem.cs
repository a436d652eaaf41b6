namespace Thornvale.Game.Systems;

/// <summary>The missions of the first days. There are none yet.</summary>
public static partial class NewbieSpecialMissionSystem
{
    public static void Init() { }
}
