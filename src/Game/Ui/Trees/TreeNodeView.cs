/*
 * Draws one cell of a growth tree. Init binds the node and its tree view, InitView builds the
 * lines, and UpdateView sets State, calls the subclass's look for it and fills the lines. InitView
 * must wait until the tree's cells have all been created and placed, because a line finds its
 * child's cell by GroupId and is measured from its position.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

/// <summary>One node of a growth tree and the lines to its children. Without a tree view it ignores clicks.</summary>
public abstract class TreeNodeView<TNode> : Component where TNode : TreeNode
{
    const float LineWidth = 10, FillSeconds = .8f;
    const string OpenLevel = "<size=22>{0}</size><color=#b3a39a>/{1}</color>", MaxLevel = "<color=#f9f871>{0}/{1}</color>";

    public enum eState { NONE = 0, LOCK = 1, NORMAL = 2, MAX = 3 }

    protected SceneObject goLockRoot = null!, goMaxRoot = null!;
    protected CellRepeater trLineRoot = null!;
    protected Slider lineTemplate = null!;

    TreeView<TNode>? _parentView;
    List<Slider> listLine = [];

    public TNode Node { get; private set; } = null!;
    public eState State { get; private set; }

    /// <summary>The icon of the level reached, or of the first one.</summary>
    protected string IconName => (Node.CurLevel ?? Node.NextLevel)?.group_icon ?? "";

    protected string LevelText => string.Format(State == eState.MAX ? MaxLevel : OpenLevel, Node.CurLevel?.level ?? 0, Node.HighestLevel);

    public void Init(TNode node, TreeView<TNode>? parentView)
    {
        (Node, _parentView) = (node, parentView);
        Get<Button>()!.IsEnabled = parentView is not null;
    }

    public void InitView() => InitLine();

    public void InitLine()
    {
        // A child without a cell gives null, which OfType drops, so it gets no line. Without a
        // tree view that goes for all children.
        var children = Node.Children
            .Select(child => _parentView?.ListNodeView.FirstOrDefault(view => view.Node.GroupId == child.GroupId)).OfType<Component>();
        listLine = trLineRoot.Show(children, lineTemplate, (line, child) =>
        {
            // Converts the child's centre into the line root's space before subtracting, so that
            // both ends share one coordinate system.
            var way = child.Object.Rect!.In(trLineRoot.Object).Center - trLineRoot.Object.Rect!.Local.Center;
            // A child 200 straight below gives way (0, -200): length 200 and angle -90 + 90 = 0. A
            // child level to the right gives 0 + 90, a quarter turn.
            line.Object.Rect!.Size = new Vector2(LineWidth, way.Length());
            // A line hangs from its pivot along its own downward axis.
            line.Object.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90);
            // Starts a finished node's line full. FillLines animates only lines below 1, so
            // opening the tree does not replay the fill.
            line.Value = Node.IsMaxLevel ? 1 : 0;
            StyleLine(line);
        });
    }

    public void UpdateView() => SetView();

    public void SetView()
    {
        // Must be set before the look methods and UpdateReddot run, since subclasses read it. The
        // top level is tested first and wins over IsActive.
        State = Node.IsMaxLevel ? eState.MAX : Node.IsActive ? eState.NORMAL : eState.LOCK;
        goLockRoot.SetActive(State == eState.LOCK);
        goMaxRoot.SetActive(State == eState.MAX);
        if (State == eState.MAX) SetMax();
        else if (State == eState.NORMAL) SetNormal();
        else SetLock();
        FillLines();
        UpdateReddot();
    }

    public abstract void SetLock();

    public abstract void SetNormal();

    public abstract void SetMax();

    public abstract void SetIconSelected(bool isSelected);

    public virtual void UpdateReddot() { }

    public void OnClick()
    {
        if (_parentView is null) return;
        SoundManager.PlayClick();
        _parentView.ShowInfoView(Node);
    }

    protected virtual void StyleLine(Slider line) { }

    void FillLines()
    {
        var id = new TweenId("SetView_", Id);
        // Stops this cell's running fill, so that two tweens never drive one line. A redraw
        // halfway continues from the present value, say from .4 to 1, and a node no longer
        // finished drops to 0 at once.
        Tweens.Kill(id);
        foreach (var line in listLine)
        {
            if (State != eState.MAX) line.Value = 0;
            else if (line.Value < 1)
                Tweens.Number(line, line.Value, 1, FillSeconds, static (line, fill) => line.Value = fill).Ease(Ease.OutCubic).RealTime().Id(id);
        }
    }
}
