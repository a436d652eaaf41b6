namespace Thornvale.Game.Battle.Units;

/// <summary>What is drawn over what, from the ground to the eye. Within a layer the nearer is drawn over the farther.</summary>
public static class SortingLayers
{
    public const int Sky = -40, FarRange = -39, Floor = -30, Gate = -20, Shadow = -3, GroundEffects = Effect.GroundLayer, Character = 0;
    public const int Texts = 20, SkillReady = 30, FrontLeaves = 41;
}
