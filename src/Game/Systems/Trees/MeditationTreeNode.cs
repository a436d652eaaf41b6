namespace Thornvale.Game.Systems.Trees;

public sealed class MeditationTreeNode(IReadOnlyList<SpecMeditationTree> listSpec)
    : TreeNode<SpecMeditationTree, MeditationTreeNode, MeditationTreeNode.MediationNodeLinkData>(listSpec, Read)
{
    public sealed class MediationNodeLinkData(MeditationTreeNode? node) : TreeLink<MeditationTreeNode>(node);

    protected override IList<int> LearnedIds => PDManager.Data.Meditation.TrainedIds;

    internal static List<MeditationTreeNode> BuildTree(IEnumerable<SpecMeditationTree> rows) =>
        Build(rows.GroupBy(static row => row.group_id), static group => new(group), static node => new(node));

    static TreeLevel Read(SpecMeditationTree row) => new(row.id, row.group_id, row.level, row.group_name, row.group_icon, row.column, row.row,
        row.upgrade_type, row.upgrade_value, [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]);
}
