using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

/// <summary>Draws a growth tree as rows of up to three nodes, with a line from each node to its children.</summary>
public abstract class TreeView<TNode> : Component where TNode : TreeNode
{
    protected const int Columns = 3;

    protected ScrollView scrollRect = null!;
    protected CellRepeater trNodeParent = null!, rowTemplate = null!;
    protected TreeNodeView<TNode> cellTemplate = null!;

    readonly List<TreeNodeView<TNode>> listNodeView = [];

    public IReadOnlyList<TreeNodeView<TNode>> ListNodeView => listNodeView;

    /// <summary>Stacks the rows.</summary>
    public Rect TrNodeParent => trNodeParent.Object.Rect!;

    /// <summary>The row containers, from the top.</summary>
    public IReadOnlyList<Rect> ListTrVertcalBundle { get; private set; } = [];

    protected abstract IReadOnlyList<TNode> Nodes { get; }

    /// <summary>Owns the selection.</summary>
    protected abstract TreeInfoView<TNode> TreeInfo { get; }

    public void Init()
    {
        InitTreeView();
        UpdateView();
    }

    /// <summary>Lays the tree out. The view must be active, because the lines need the final positions of the cells.</summary>
    public void InitTreeView()
    {
        listNodeView.Clear();
        int rowCount = Nodes.Select(static node => node.VerticalIdx).DefaultIfEmpty().Max();
        var rows = trNodeParent.Show(Enumerable.Range(1, rowCount), rowTemplate, (row, index) =>
            listNodeView.AddRange(row.Show(NodesInRow(index), cellTemplate, (view, node) => view.Init(node, this))));
        ListTrVertcalBundle = rows.ConvertAll(static row => row.Object.Rect!);
        TrNodeParent.Rebuild();
        foreach (var view in listNodeView) view.InitView();
    }

    public void UpdateView()
    {
        foreach (var view in listNodeView)
        {
            view.UpdateView();
            view.SetIconSelected(view.Node == TreeInfo.CurSelected);
        }
    }

    public void ShowInfoView(TNode node)
    {
        TreeInfo.UpdateView(this, node);
        UpdateView();
    }

    /// <summary>Selects the first unlocked node, by column and then by row, that has a level left; otherwise the last unlocked one.</summary>
    /// <param name="scrolls">Centres the node if it has a level left.</param>
    public void SelectDefault(bool scrolls)
    {
        var unlocked = listNodeView.Where(static view => view.Node.IsActive)
            .OrderBy(static view => view.Node.HorizontalIdx).ThenBy(static view => view.Node.VerticalIdx).ToList();
        if (unlocked.Count == 0) return;

        var growing = unlocked.Find(static view => !view.Node.IsMaxLevel);
        ShowInfoView((growing ?? unlocked[^1]).Node);
        if (scrolls && growing is not null) _ = scrollRect.ScrollToCeneter(growing.Object.Rect!, startDelay: .1f);
    }

    IEnumerable<TNode> NodesInRow(int row) => Enumerable.Range(1, Columns)
        .Select(column => Nodes.FirstOrDefault(node => node.VerticalIdx == row && node.HorizontalIdx == column)).OfType<TNode>();
}
