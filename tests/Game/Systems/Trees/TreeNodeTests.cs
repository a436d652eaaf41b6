/*
 * Checks how TraitSystem turns rows of traits into linked nodes, one for each group, and when a
 * node becomes active. The rows are replaced before Init, which builds the tree from them; later
 * changes to the player's traits show in the same nodes.
 */
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Systems;

public class TreeNodeTests : GameTest
{
    [Fact]
    public void A_node_opens_when_all_before_it_are_at_the_top()
    {
        var player = TestPlayer.New(data =>
        {
            data.SpecTraitTree.Clear();
            Add(1, 1, 1, 3);
            Add(2, 2, 1, 3);
            // The second level of group 1 names group 3 twice and a group 9 that does not exist,
            // hence the links last, last and null.
            Add(3, 1, 2, 3, 3, 9);
            Add(4, 3, 1);

            void Add(int id, int group, int level, params int[] next) => data.SpecTraitTree.Add(new SpecTraitTree
            {
                id = id, group_id = group, level = level, upgrade_type = eHeroEffect.NONE,
                next_group_id_1 = next.ElementAtOrDefault(0), next_group_id_2 = next.ElementAtOrDefault(1), next_group_id_3 = next.ElementAtOrDefault(2),
            });
        });
        TraitSystem.Init();
        var nodes = TraitSystem.TreeModel.ListNode;
        var (first, second, last) = (nodes[0], nodes[1], nodes[2]);

        Assert.Equal([1, 2, 3], nodes.Select(node => node.GroupId));
        Assert.Equal([last, last, null], first.ListNextNode.Select(link => link.Node));
        Assert.Equal([first, second], last.ListPrevNode.Select(link => link.Node));
        Assert.Equal((null, 1, true, false), (first.CurSpec, first.NextSpec?.id, first.IsActive, last.IsActive));

        // Ids 2 and 3 are the top levels of groups 2 and 1, so both nodes before the last are
        // finished.
        player.Trait.TaritIds.Add([2, 3]);
        Assert.Equal((3, null, true), (first.CurSpec?.id, first.NextSpec, last.IsActive));
        player.Trait.ResetTrait();
        Assert.False(last.IsActive);
    }
}
