namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A bonus line of the attribute preset view; greyed while the preset does not earn the bonus.</summary>
public sealed class AttributeDungeonDescription : Component
{
    const int ActiveIcons = 3, InactiveIcons = 6;

    SceneObject goBonus = null!;
    Image imgAttributeIcon = null!;
    Label txtDesc = null!;

    bool isBonusActive;

    public void Init(eAttributeType attrivuteType, bool active)
    {
        isBonusActive = active;
        goBonus.SetActive(active);
        imgAttributeIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite((active ? ActiveIcons : InactiveIcons) + (int)attrivuteType);
    }

    public void SetDesc(string descKey, int value) =>
        txtDesc.Text = isBonusActive ? descKey.Localize(value) : $"<color=#6D5E58>{descKey.Localize(value)}</color>";
}
