/*
 * Binds the shared tree view to three trees, each class naming the nodes to lay out and the info
 * panel that holds the selection. The trait and meditation views read one list each, while the
 * mastery list depends on selectedType.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

public sealed class MasteryTreeView : TreeView<MasteryTreeNode>
{
    [PublicAPI]
    public const int Mastery_TREE_VIEW_HORIZONTAL_SIZE = Columns;

    MasteryTreeInfoView treeInfo = null!;

    /// <summary>
    /// Setting this changes what Nodes returns but draws nothing; the cells keep the old type's
    /// nodes until the next Init.
    /// </summary>
    public int selectedType { get; set; } = (int)eWeaponType.RAPIER;

    protected override IReadOnlyList<MasteryTreeNode> Nodes => MasterySystem.TreeModel.GetNodeList(selectedType);
    protected override TreeInfoView<MasteryTreeNode> TreeInfo => treeInfo;

    public void Init(int weaponType)
    {
        // Must come before Init, which reads Nodes and so this type.
        selectedType = weaponType;
        Init();
    }
}

public sealed class TraitTreeView : TreeView<TraitTreeNode>
{
    [PublicAPI]
    public const int Trait_TREE_VIEW_HORIZONTAL_SIZE = Columns;

    TraitTreeInfoView treeInfo = null!;

    protected override IReadOnlyList<TraitTreeNode> Nodes => TraitSystem.TreeModel.ListNode;
    protected override TreeInfoView<TraitTreeNode> TreeInfo => treeInfo;
}

public sealed class MeditationTreeView : TreeView<MeditationTreeNode>
{
    [PublicAPI]
    public const int MEDITATION_TREE_VIEW_HORIZONTAL_SIZE = Columns;

    MeditationTreeInfoView treeInfo = null!;

    protected override IReadOnlyList<MeditationTreeNode> Nodes => MeditationSystem.TreeModel.ListNode;
    protected override TreeInfoView<MeditationTreeNode> TreeInfo => treeInfo;
}
