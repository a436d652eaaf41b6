/*
 * Supplies the meditation rows and the player's TrainedIds to the shared tree logic; the two
 * lambdas let the generic Build create nodes and links of these concrete types.
 */
namespace Thornvale.Game.Systems.Trees;

public sealed class MeditationTreeNode(IReadOnlyList<SpecMeditationTree> listSpec)
    : TreeNode<SpecMeditationTree, MeditationTreeNode, MeditationTreeNode.MediationNodeLinkData>(listSpec)
{
    public sealed class MediationNodeLinkData(MeditationTreeNode? node) : TreeLink<MeditationTreeNode>(node);

    protected override IList<int> LearnedIds => PDManager.Data.Meditation.TrainedIds;

    internal static List<MeditationTreeNode> BuildTree(IEnumerable<SpecMeditationTree> rows) =>
        Build(rows, static group => new(group), static node => new(node));
}
