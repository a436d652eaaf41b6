/*
 * Holds the meditation nodes; each Init builds a fresh list, so nodes fetched earlier are no
 * longer part of it.
 */
namespace Thornvale.Game.Systems.Trees;

public sealed class MeditationTreeModel
{
    /// <summary>Empty before <see cref="Init"/>.</summary>
    public IReadOnlyList<MeditationTreeNode> ListNode { get; private set; } = [];

    public void Init() => ListNode = MeditationTreeNode.BuildTree(SpecCall.GetMeditationTreeAll());
}
