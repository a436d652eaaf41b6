namespace Thornvale.Game.Systems.Trees;

public sealed class TraitTreeNode(IReadOnlyList<SpecTraitTree> listSpec)
    : TreeNode<SpecTraitTree, TraitTreeNode, TraitTreeNode.TraitNodeLinkData>(listSpec, Read)
{
    public sealed class TraitNodeLinkData(TraitTreeNode? node) : TreeLink<TraitTreeNode>(node);

    protected override IList<int> LearnedIds => PDManager.Data.Trait.TaritIds;

    internal static List<TraitTreeNode> BuildTree(IEnumerable<SpecTraitTree> rows) =>
        Build(rows.GroupBy(static row => row.group_id), static group => new(group), static node => new(node));

    static TreeLevel Read(SpecTraitTree row) => new(row.id, row.group_id, row.level, row.group_name, row.group_icon, row.column, row.row,
        row.upgrade_type, row.upgrade_value, [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]);
}
