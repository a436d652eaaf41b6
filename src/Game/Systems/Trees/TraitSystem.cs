namespace Thornvale.Game.Systems.Trees;

/// <summary>Keeps the tree of the traits.</summary>
public static class TraitSystem
{
    public static TraitTreeModel TreeModel { get; } = new();

    public static void Init() => InitTraining();

    public static void InitTraining() => TreeModel.Init();
}
