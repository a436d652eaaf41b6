/*
 * Draws one mastery node with its icon, open mark and weapon background. The normal and highest
 * states look the same to Draw, which only tells open nodes from locked ones.
 */
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Trees;

public sealed class MasteryNodeView : TreeNodeView<MasteryTreeNode>
{
    SceneObject goSelected = null!, goOn = null!, goReddot = null!;
    Image normalIcon = null!, lockIcon = null!, maxIcon = null!;

    /// <summary>One background for each weapon type.</summary>
    List<SceneObject> listBG = null!;

    /// <summary>
    /// Taken from the first spec, so the node's spec list must not be empty.
    /// </summary>
    int WeaponType => Node.ListSpec[0].weapon_type;

    public override void SetLock() => Draw(isOpen: false);

    public override void SetNormal() => Draw(isOpen: true);

    public override void SetMax() => Draw(isOpen: true);

    public override void SetIconSelected(bool isSelected) => goSelected.SetActive(isSelected);

    /// <summary>
    /// Without a next level the comparison with null is false and the dot stays off. A cost equal
    /// to the points held is enough to show it.
    /// </summary>
    public override void UpdateReddot() =>
        goReddot.SetActive(State == eState.NORMAL && Node.NextSpec?.cost_point <= PDManager.Data.Mastery.GetPoint(WeaponType));

    /// <summary>
    /// Weapon types count from 1 and the list from 0, so type 1 shows the first background.
    /// </summary>
    public void UpdateBG() => listBG.ShowOnly(WeaponType - 1);

    protected override void StyleLine(Slider line) => line.Get<MasteryTreeNodeLine>()!.SetType(WeaponType);

    void Draw(bool isOpen)
    {
        normalIcon.Picture = lockIcon.Picture = maxIcon.Picture =
            ResourceManager.GetBundle(eSpriteBundle.WEAPON_SKILL_NORMAL_ICON).GetSprite(Node.GroupIconName);
        goOn.SetActive(isOpen);
        if (isOpen) UpdateBG();
    }
}
