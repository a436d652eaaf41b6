namespace Thornvale.Game.Systems.Trees;

/// <summary>Owns the mastery tree model, and buys its nodes.</summary>
public static class MasterySystem
{
    public static MasteryTreeModel TreeModel { get; } = new();

    public static void Init() => InitTraining();

    public static void InitTraining() => TreeModel.Init();

    /// <returns>False if the points do not suffice; nothing has changed then.</returns>
    public static bool Learn(SpecMasteryTree node)
    {
        var mastery = PDManager.Data.Mastery;
        return mastery.UsePoint(node) && mastery.AddMastery(node);
    }
}
