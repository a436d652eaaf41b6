namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A line that names an element to which a raid boss is weak or resistant.</summary>
public sealed class DungeonAttributeBonusDescription : Component
{
    const int ActiveIcons = 3;

    Image imgAttribute = null!;
    Label txtDesc = null!;

    public void ShowWeakness(int element, int value) => Show("Weak", element, value);

    public void ShowResistance(int element, int value) => Show("Reg", element, value);

    /// <param name="isBonus">Does not change the look.</param>
    public void SetData(eAttributeType attributeType, bool isBonus, string desc)
    {
        imgAttribute.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite(ActiveIcons + (int)attributeType);
        txtDesc.Text = desc;
    }

    /// <param name="value">In hundredths of a percent.</param>
    void Show(string kind, int element, int value) =>
        SetData((eAttributeType)element, true, $"PopupGuildRaid_Attribute_Desc_{kind}_{element}".Localize(value * .01m));
}
