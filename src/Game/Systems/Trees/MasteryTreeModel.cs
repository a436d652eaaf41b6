namespace Thornvale.Game.Systems.Trees;

/// <summary>The trees of the masteries, one for each family of weapons.</summary>
public sealed class MasteryTreeModel
{
    readonly Dictionary<int, List<TreeNode<SpecMasteryTree>>> dicNodeList = [];

    public void Init()
    {
        for (int family = (int)eWeaponType.RAPIER; family <= (int)eWeaponType.SHAN; family++)
            dicNodeList[family] = TreeNode<SpecMasteryTree>.Build(SpecCall.GetMasteryTreeAllByType(family), Read, static () => PDManager.Data.Mastery.MasteredIds);
    }

    public IReadOnlyList<TreeNode<SpecMasteryTree>> GetNodeList(int weaponType) => dicNodeList[weaponType];

    static TreeLevel Read(SpecMasteryTree row) =>
        new(row.id, row.group_id, row.level, row.group_name, row.group_icon, row.column, row.row, [row.next_group_id_1, row.next_group_id_2, row.next_group_id_3]);
}
