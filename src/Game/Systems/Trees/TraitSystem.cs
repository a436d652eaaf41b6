namespace Thornvale.Game.Systems.Trees;

/// <summary>Owns the trait tree model, and buys its nodes.</summary>
public static class TraitSystem
{
    public static TraitTreeModel TreeModel { get; } = new();

    public static void Init() => InitTraining();

    public static void InitTraining() => TreeModel.Init();

    /// <returns>False if the points do not suffice; nothing has changed then.</returns>
    public static bool Learn(SpecTraitTree node)
    {
        var trait = PDManager.Data.Trait;
        return trait.UsePoint(node) && trait.AddTrait(node);
    }
}
