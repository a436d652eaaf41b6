/*
 * Draws one node of a dream tree and the line that leads to the next. Init must run first, as it
 * supplies the row and the tree's progress; the node's state is then computed from these on each
 * read. A click passes the node to the parent view.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Dream;

/// <summary>One node of a dream tree and its line to the next one.</summary>
public sealed class CellDreamTreeView : Component
{
    const float LineWidth = 10;

    Rect rtLine = null!;
    Image imgLineGauge = null!, imgGrade = null!, imgReward = null!;
    SceneObject goComplete = null!, goLock = null!, goRedDot = null!, goSelected = null!;
    DreamTreeView? _parent;
    DreamTreeData _treeData = null!;

    public SpecDreamTree Spec { get; private set; } = null!;
    /// <summary>
    /// Nodes are bought in level order, so one number holds the progress: at RewardedLevel 3,
    /// levels 1 to 3 are rewarded, 4 is open and 5 is locked.
    /// </summary>
    public bool IsRewarded => Spec.level <= _treeData.RewardedLevel;

    /// <summary>It is the next node to buy.</summary>
    public bool RewardOpened => Spec.level == _treeData.RewardedLevel + 1;

    public bool CanCost => ItemSystem.GetAmount((int)eCurrencyType.DREAM_TREE_COIN) >= Spec.point_cost;

    public void Init(DreamTreeView parent, SpecDreamTree spec) => (_parent, Spec, _treeData) = (parent, spec, DreamSystem.Data.Info.GetTreeData(spec.type)!);

    public void OnClick() => _parent!.UpdateInfo(this);

    public void SetSelected(bool isOn) => goSelected.SetActive(isOn);

    public void SetNextCell(CellDreamTreeView? next)
    {
        rtLine.Object.SetActive(next is not null);
        if (next is null) return;
        var way = next.Object.Rect!.AnchoredPosition - Object.Rect!.AnchoredPosition;
        rtLine.Size = new Vector2(LineWidth, way.Length());
        rtLine.AnchoredPosition = Vector2.Zero;
        // The line's length runs along its height, hence the added 90 degrees: a next node at (0,
        // -100) gives -90 + 90 = 0, and one at (100, 0) gives 90.
        rtLine.Object.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90);
    }

    public void UpdateView()
    {
        imgLineGauge.Share = IsRewarded ? 1 : 0;
        goComplete.SetActive(IsRewarded);
        goRedDot.SetActive(RewardOpened);
        goLock.SetActive(!IsRewarded && !RewardOpened);
        imgReward.Picture = ResourceManager.GetItemIcon(Spec.reward_id);
        imgGrade.Object.SetActive(Spec.type == eDreamTreeType.COSTUME);
        if (imgGrade.Object.IsActiveSelf) imgGrade.Picture = ResourceManager.GetGrade2Resource(SpecCall.GetItemById(Spec.reward_id)!);
    }
}
