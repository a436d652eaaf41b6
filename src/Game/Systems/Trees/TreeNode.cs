namespace Thornvale.Game.Systems.Trees;

/// <summary>
/// A node of a growth tree: one group of levels that are learned in order. Progress is read from the save data at every call, so
/// learning, resetting or swapping the player data needs no notification.
/// </summary>
public abstract class TreeNode(IReadOnlyList<SpecTreeRow> levels)
{
    public int GroupId => First?.group_id ?? 0;
    public string GroupName => First?.group_name?.Localize() ?? "";
    public string GroupIconName => First?.group_icon ?? "";

    /// <summary>The column on the screen, from 1.</summary>
    public int HorizontalIdx => First?.column ?? 0;

    /// <summary>The row on the screen, from 1 downwards.</summary>
    public int VerticalIdx => First?.row ?? 0;

    /// <summary>Null at level 0.</summary>
    public SpecTreeRow? CurLevel => levels.ElementAtOrDefault(IndexOfCurrent());

    /// <summary>Null at the maximum.</summary>
    public SpecTreeRow? NextLevel => levels.ElementAtOrDefault(IndexOfNext());

    public int HighestLevel { get; } = levels.Select(static level => level.level).DefaultIfEmpty().Max();

    public bool IsMaxLevel => IndexOfNext() < 0;

    /// <summary>Unlocked: every parent is at its maximum.</summary>
    public abstract bool IsActive { get; }

    /// <summary>The nodes that the links lead to, without links to missing groups.</summary>
    public abstract IEnumerable<TreeNode> Children { get; }

    /// <summary>The ids of the rows that the player has reached in this tree.</summary>
    protected abstract IList<int> LearnedIds { get; }

    /// <summary>Only the links of a group's last row count.</summary>
    private protected int[] NextGroupIds => levels is [.., var last] ? [last.next_group_id_1, last.next_group_id_2, last.next_group_id_3] : [];

    SpecTreeRow? First => levels.Count > 0 ? levels[0] : null;

    private protected int IndexOfCurrent()
    {
        var learned = LearnedIds;
        int current = -1;
        for (int i = 0; i < levels.Count; i++)
            if ((current < 0 || levels[i].level > levels[current].level) && learned.Contains(levels[i].id)) current = i;
        return current;
    }

    private protected int IndexOfNext()
    {
        int current = IndexOfCurrent(), next = current < 0 ? 1 : levels[current].level + 1;
        for (int i = 0; i < levels.Count; i++)
            if (levels[i].level == next) return i;
        return -1;
    }
}

/// <summary>Adds a tree's own row and link types. A new tree derives from this and builds its nodes with <see cref="Build"/>.</summary>
public abstract class TreeNode<TRow, TSelf, TLink>(IReadOnlyList<TRow> listSpec) : TreeNode(listSpec)
    where TRow : SpecTreeRow
    where TSelf : TreeNode<TRow, TSelf, TLink>
    where TLink : TreeLink<TSelf>
{
    public IReadOnlyList<TRow> ListSpec { get; } = listSpec;
    public IReadOnlyList<TLink> ListNextNode { get; private set; } = [];
    public IReadOnlyList<TLink> ListPrevNode { get; private set; } = [];

    /// <inheritdoc cref="TreeNode.CurLevel"/>
    public TRow? CurSpec => GetCurSpec();

    /// <inheritdoc cref="TreeNode.NextLevel"/>
    public TRow? NextSpec => GetNextSpec();

    public sealed override bool IsActive
    {
        get
        {
            for (int i = 0; i < ListPrevNode.Count; i++)
                if (ListPrevNode[i].Node is { IsMaxLevel: false }) return false;
            return true;
        }
    }

    public sealed override IEnumerable<TreeNode> Children => ListNextNode.Select(static link => link.Node).OfType<TreeNode>();

    public TRow? GetCurSpec() => ListSpec.ElementAtOrDefault(IndexOfCurrent());

    public TRow? GetNextSpec() => ListSpec.ElementAtOrDefault(IndexOfNext());

    public void SetLink(IReadOnlyList<TLink> next, IReadOnlyList<TLink> prev) => (ListNextNode, ListPrevNode) = (next, prev);

    /// <summary>Makes one node of each group, in the order of the rows, and links them.</summary>
    internal static List<TSelf> Build(IEnumerable<TRow> rows, Func<IReadOnlyList<TRow>, TSelf> makeNode, Func<TSelf?, TLink> makeLink)
    {
        List<TSelf> nodes = [.. rows.GroupBy(static row => row.group_id).Select(group => makeNode([.. group]))];
        foreach (var node in nodes)
        {
            var children = node.NextGroupIds.Where(static id => id != 0).Select(id => nodes.Find(other => other.GroupId == id));
            var parents = nodes.Where(other => other.NextGroupIds.Contains(node.GroupId));
            node.SetLink([.. children.Select(makeLink)], [.. parents.Select(makeLink)]);
        }
        return nodes;
    }
}

public abstract class TreeLink<TTarget>(TTarget? node) where TTarget : TreeNode
{
    /// <summary>Null when the table names a group that the tree does not have.</summary>
    public TTarget? Node => node;
}
