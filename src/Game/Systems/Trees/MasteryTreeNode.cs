namespace Thornvale.Game.Systems.Trees;

public sealed class MasteryTreeNode(IReadOnlyList<SpecMasteryTree> listSpec)
    : TreeNode<SpecMasteryTree, MasteryTreeNode, MasteryTreeNode.MasteryNodeLinkData>(listSpec, Read)
{
    public sealed class MasteryNodeLinkData(MasteryTreeNode? node) : TreeLink<MasteryTreeNode>(node);

    protected override IList<int> LearnedIds => PDManager.Data.Mastery.MasteredIds;

    internal static List<MasteryTreeNode> BuildTree(IEnumerable<SpecMasteryTree> rows) =>
        Build(rows.GroupBy(static row => row.group_id), static group => new(group), static node => new(node));

    static TreeLevel Read(SpecMasteryTree row) => new(row.id, row.group_id, row.level, row.group_name, row.group_icon, row.column, row.row,
        row.upgrade_type, row.upgrade_value, [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]);
}
