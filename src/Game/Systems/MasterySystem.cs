namespace Thornvale.Game.Systems;

/// <summary>The masteries at work. There are none yet.</summary>
public static partial class MasterySystem
{
    public static void Init() { }
}
