namespace Thornvale.Game.Battle.Units;

/// <summary>The sorting layers, back to front. Within a layer, objects are sorted by depth.</summary>
public static class SortingLayers
{
    public const int Sky = -40, FarRange = -39, Floor = -30, Gate = -20, Shadow = -3, GroundEffects = Effect.GroundLayer, Character = 0;
    public const int Texts = 20, SkillReady = 30, FrontLeaves = 41;
}
