/*
 * Draws the price and the train button of the panel. The base class's UpdateView writes title and
 * effect first, then calls ShowState, which picks the state and with it SetBefore or SetMax.
 * Subclasses supply the price and the points held.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

/// <summary>The info panel of a tree whose levels are bought at once with points.</summary>
public abstract class PointTreeInfoView<TNode> : TreeInfoView<TNode> where TNode : TreeNode
{
    public enum eState { NONE = 0, BEFORE = 1, MAX = 2 }

    protected SceneObject goCost = null!;
    protected Label txtCost = null!;
    protected Spark fxLevelUp = null!;

    public eState State { get; private set; }

    protected abstract int NextCost { get; }
    protected abstract int PointsHeld { get; }

    public void SetBefore()
    {
        bool isAffordable = PointsHeld >= NextCost;
        ShowTrainButton(Node.IsActive, isAffordable);
        goCost.SetActive(Node.IsActive);
        txtCost.Text = NextCost.ToString();
        txtCost.Color = isAffordable ? Color.White : Facade.COLOR_CURRENCY_LACK;
    }

    public void SetMax() => goCost.SetActive(false);

    protected sealed override void ShowState()
    {
        // SetBefore reads NextCost, which a subclass may take from the next level. A finished node
        // has none, so it must go to SetMax.
        State = Node.IsMaxLevel ? eState.MAX : eState.BEFORE;
        if (State == eState.MAX) SetMax();
        else SetBefore();
    }
}
