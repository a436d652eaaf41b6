/*
 * Holds the trait nodes, replacing the whole list with newly linked ones on each Init.
 */
namespace Thornvale.Game.Systems.Trees;

public sealed class TraitTreeModel
{
    /// <summary>Empty before <see cref="Init"/>.</summary>
    public IReadOnlyList<TraitTreeNode> ListNode { get; private set; } = [];

    public void Init() => ListNode = TraitTreeNode.BuildTree(SpecCall.GetTraitTreeAll());
}
