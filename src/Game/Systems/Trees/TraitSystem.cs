namespace Thornvale.Game.Systems.Trees;

/// <summary>Owns the trait tree model.</summary>
public static class TraitSystem
{
    public static TraitTreeModel TreeModel { get; } = new();

    public static void Init() => InitTraining();

    public static void InitTraining() => TreeModel.Init();
}
