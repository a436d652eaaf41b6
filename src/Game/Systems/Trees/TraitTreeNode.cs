/*
 * Ties the shared tree logic to the trait table; a row counts as learned when its id is in
 * TaritIds, read afresh from the save data.
 */
namespace Thornvale.Game.Systems.Trees;

public sealed class TraitTreeNode(IReadOnlyList<SpecTraitTree> listSpec)
    : TreeNode<SpecTraitTree, TraitTreeNode, TraitTreeNode.TraitNodeLinkData>(listSpec)
{
    public sealed class TraitNodeLinkData(TraitTreeNode? node) : TreeLink<TraitTreeNode>(node);

    protected override IList<int> LearnedIds => PDManager.Data.Trait.TaritIds;

    internal static List<TraitTreeNode> BuildTree(IEnumerable<SpecTraitTree> rows) =>
        Build(rows, static group => new(group), static node => new(node));
}
