using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Trees;

/// <summary>The panel of a tree's selected node: what it gives, and the controls that raise it.</summary>
public abstract class TreeInfoView<TNode> : Component where TNode : TreeNode
{
    protected Label txtTitle = null!, txtDesc1 = null!;
    protected SceneObject goBeforeTrain = null!, goMaxTraining = null!;
    protected SceneObject goButtonTrainOn = null!, goButtonTrainOff = null!, goButtonTrainNotYet = null!;

    /// <summary>The next level's effect, in panels that show it beside the present one.</summary>
    protected Label? txtDesc2 = null;

    protected SceneObject? goDesc2Panel = null;

    TreeView<TNode>? _parent;

    /// <summary>Null until a node has been shown.</summary>
    public TNode? CurSelected { get; private set; }

    protected TNode Node => CurSelected ?? throw new InvalidOperationException($"{this} has no node yet.");

    public void UpdateView(TreeView<TNode> parent, TNode node)
    {
        (_parent, CurSelected) = (parent, node);
        goBeforeTrain.SetActive(CanStartLevel);
        goMaxTraining.SetActive(node.IsMaxLevel);
        SetCommon();
        ShowState();
    }

    public virtual void SetCommon()
    {
        var (current, next) = (Node.CurLevel, Node.NextLevel);
        txtTitle.TextLocalize((next ?? current)?.group_name);
        if ((current ?? next) is { } shown) txtDesc1.WriteEffect(shown.upgrade_type, shown.upgrade_value);
        goDesc2Panel?.SetActive(current is not null && next is not null);
        if (next is not null) txtDesc2?.WriteEffect(next.upgrade_type, next.upgrade_value);
    }

    public abstract void OnClickTrain();

    /// <summary>Whether the train controls are shown.</summary>
    protected virtual bool CanStartLevel => !Node.IsMaxLevel;

    protected abstract void ShowState();

    /// <param name="isOffered">False hides the train button in both of its looks.</param>
    protected void ShowTrainButton(bool isOffered, bool isAffordable)
    {
        goButtonTrainOn.SetActive(isOffered && isAffordable);
        goButtonTrainOff.SetActive(isOffered && !isAffordable);
        goButtonTrainNotYet.SetActive(!Node.IsActive);
    }

    protected void RedrawPanel() => UpdateView(_parent!, Node);

    protected void RedrawAll()
    {
        RedrawPanel();
        _parent!.UpdateView();
    }
}
