/*
 * Builds one linked node tree per weapon type from the mastery table; Init fills the dictionary,
 * so it has to run before GetNodeList, whose indexer throws on a missing key.
 */
namespace Thornvale.Game.Systems.Trees;

/// <summary>One mastery tree for each weapon type.</summary>
public sealed class MasteryTreeModel
{
    readonly Dictionary<int, List<MasteryTreeNode>> dicNodeList = [];

    public void Init()
    {
        for (int type = (int)eWeaponType.RAPIER; type <= (int)eWeaponType.SHAN; type++)
            dicNodeList[type] = MasteryTreeNode.BuildTree(SpecCall.GetMasteryTreeAllByType(type));
    }

    public IReadOnlyList<MasteryTreeNode> GetNodeList(int weaponType) => dicNodeList[weaponType];
}
