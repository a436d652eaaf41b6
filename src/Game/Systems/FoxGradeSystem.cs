namespace Thornvale.Game.Systems;

/// <summary>What the rank among the foxes gives. It gives nothing yet.</summary>
public static partial class FoxGradeSystem
{
    public static void Init() { }

    public static int GetValue(eFoxGradeEffect effect) => 0;
}
