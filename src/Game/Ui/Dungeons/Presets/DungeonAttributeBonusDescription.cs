namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A line that names an element to which a raid boss is weak or resistant.</summary>
public sealed class DungeonAttributeBonusDescription : Component
{
    const int ActiveIcons = 3;

    Image imgAttribute = null!;
    Label txtDesc = null!;

    /// <param name="isBonus">Does not change the look.</param>
    public void SetData(eAttributeType attributeType, bool isBonus, string desc)
    {
        imgAttribute.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite(ActiveIcons + (int)attributeType);
        txtDesc.Text = desc;
    }
}
