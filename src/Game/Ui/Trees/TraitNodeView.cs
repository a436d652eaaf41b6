/*
 * Draws one trait node; the base class sets State and then calls the matching method here, and all
 * three looks end in Draw.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

public sealed class TraitNodeView : TreeNodeView<TraitTreeNode>
{
    SceneObject goSelectedBack = null!, goOn = null!, goNormalLevelRoot = null!, goReddot = null!;
    Image normalIcon = null!;
    Label txtLevel = null!;

    public override void SetLock() => Draw(isOpen: false);

    public override void SetNormal() => Draw(isOpen: true);

    public override void SetMax() => Draw(isOpen: true);

    public override void SetIconSelected(bool isSelected) => goSelectedBack.SetActive(isSelected);

    /// <summary>
    /// The dot needs an unlocked node with a level left whose cost the held points cover.
    /// </summary>
    public override void UpdateReddot() =>
        goReddot.SetActive(State == eState.NORMAL && Node.NextSpec is { } next && PDManager.Data.Trait.IsCostEnough(next));

    protected override void Enabled() => goSelectedBack.SetActive(false);

    void Draw(bool isOpen)
    {
        goOn.SetActive(isOpen);
        // Tests State and not isOpen, because a finished node is open too but must not show this
        // root.
        goNormalLevelRoot.SetActive(State == eState.NORMAL);
        normalIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.UI_CELL_ICON).GetSprite(IconName);
        txtLevel.Text = isOpen ? LevelText : "";
    }
}
