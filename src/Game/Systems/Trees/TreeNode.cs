using Google.Protobuf.Collections;

namespace Thornvale.Game.Systems.Trees;

/// <summary>
/// A node of a growth tree: a group of levels that are learned one after the other. How far the player is follows from his record at
/// each question, so nothing has to be told when he learns or forgets.
/// </summary>
public sealed class TreeNode<TRow> where TRow : SpecRow
{
    readonly TreeLevel[] levels;
    readonly Func<RepeatedField<int>> learned;

    TreeNode(TRow[] rows, Func<TRow, TreeLevel> read, Func<RepeatedField<int>> learned)
    {
        ListSpec = rows;
        levels = [.. rows.Select(read)];
        this.learned = learned;
    }

    public IReadOnlyList<TRow> ListSpec { get; }
    public int GroupId => First.Group;
    public string GroupName => (First.Name ?? "").Localize();
    public string? GroupIconName => First.Icon;

    /// <summary>The column on the screen, from 1.</summary>
    public int HorizontalIdx => First.Column;

    /// <summary>The row on the screen, from 1 downwards.</summary>
    public int VerticalIdx => First.Row;

    /// <summary>What this node opens; none for a link that leads nowhere.</summary>
    public IReadOnlyList<TreeNode<TRow>?> ListNextNode { get; private set; } = [];

    /// <summary>What opens this node.</summary>
    public IReadOnlyList<TreeNode<TRow>> ListPrevNode { get; private set; } = [];

    /// <summary>None before the first level.</summary>
    public TRow? CurSpec => At(IndexOfCurrent());

    /// <summary>None at the top.</summary>
    public TRow? NextSpec
    {
        get
        {
            int current = IndexOfCurrent(), next = current < 0 ? 1 : levels[current].Level + 1;
            return At(Array.FindIndex(levels, level => level.Level == next));
        }
    }

    public bool IsMaxLevel => NextSpec is null;

    /// <summary>Open: all nodes before it are at the top.</summary>
    public bool IsActive
    {
        get
        {
            foreach (var node in ListPrevNode)
                if (!node.IsMaxLevel) return false;
            return true;
        }
    }

    TreeLevel First => levels[0];

    /// <summary>A tree from its rows, with the nodes in the order in which they first occur.</summary>
    /// <param name="learned">The ids of the rows that the player has reached.</param>
    internal static List<TreeNode<TRow>> Build(IEnumerable<TRow> rows, Func<TRow, TreeLevel> read, Func<RepeatedField<int>> learned)
    {
        List<TreeNode<TRow>> nodes = [.. rows.GroupBy(row => read(row).Group).Select(group => new TreeNode<TRow>([.. group], read, learned))];
        foreach (var node in nodes)
        {
            node.ListNextNode = [.. node.levels[^1].Next.Where(static group => group != 0).Select(group => nodes.Find(other => other.GroupId == group))];
            node.ListPrevNode = nodes.FindAll(other => other.levels[^1].Next.Contains(node.GroupId));
        }
        return nodes;
    }

    TRow? At(int index) => index < 0 ? null : ListSpec[index];

    int IndexOfCurrent()
    {
        var ids = learned();
        int current = -1;
        for (int i = 0; i < levels.Length; i++)
            if ((current < 0 || levels[i].Level > levels[current].Level) && ids.Contains(levels[i].Id)) current = i;
        return current;
    }
}

/// <summary>What a row of any growth tree tells of its place.</summary>
/// <param name="Next">The groups that the node opens; 0 for none.</param>
readonly record struct TreeLevel(int Id, int Group, int Level, string? Name, string? Icon, int Column, int Row, int[] Next);
