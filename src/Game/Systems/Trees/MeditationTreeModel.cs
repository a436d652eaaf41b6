namespace Thornvale.Game.Systems.Trees;

/// <summary>The tree of the meditation.</summary>
public sealed class MeditationTreeModel
{
    public IReadOnlyList<TreeNode<SpecMeditationTree>> ListNode { get; private set; } = [];

    public void Init() => ListNode = TreeNode<SpecMeditationTree>.Build(SpecCall.GetMeditationTreeAll(), Read, static () => PDManager.Data.Meditation.TrainedIds);

    static TreeLevel Read(SpecMeditationTree row) =>
        new(row.id, row.group_id, row.level, row.group_name, row.group_icon, row.column, row.row, [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]);
}
