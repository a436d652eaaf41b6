namespace Thornvale.Game.Systems.Trees;

/// <summary>The tree of the traits.</summary>
public sealed class TraitTreeModel
{
    public IReadOnlyList<TreeNode<SpecTraitTree>> ListNode { get; private set; } = [];

    public void Init() => ListNode = TreeNode<SpecTraitTree>.Build(SpecCall.GetTraitTreeAll(), Read, static () => PDManager.Data.Trait.TaritIds);

    static TreeLevel Read(SpecTraitTree row) =>
        new(row.id, row.group_id, row.level, row.group_name, row.group_icon, row.column, row.row, [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]);
}
