/*
 * Binds the generic tree node to the mastery table: BuildTree groups the rows and links the nodes,
 * while progress is read from the player's MasteredIds at each call.
 */
namespace Thornvale.Game.Systems.Trees;

public sealed class MasteryTreeNode(IReadOnlyList<SpecMasteryTree> listSpec)
    : TreeNode<SpecMasteryTree, MasteryTreeNode, MasteryTreeNode.MasteryNodeLinkData>(listSpec)
{
    public sealed class MasteryNodeLinkData(MasteryTreeNode? node) : TreeLink<MasteryTreeNode>(node);

    protected override IList<int> LearnedIds => PDManager.Data.Mastery.MasteredIds;

    internal static List<MasteryTreeNode> BuildTree(IEnumerable<SpecMasteryTree> rows) =>
        Build(rows, static group => new(group), static node => new(node));
}
