/*
 * Draws the cells of the preset view, which PopupPreset fills from the player's data. The pet,
 * relic and monster card cells share Draw and differ in the sprite bundles and the type number
 * they hand to it; a null item goes to Clear, which hides the cell's content. The guardian cell
 * and the stat row have their own layout and derive directly from Component.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Presets;

/// <summary>A small cell of the preset view. Without an item it shows only its empty place.</summary>
public abstract class CellPresetItem : Component
{
    SceneObject goRoot = null!;
    Image imgItem = null!, imgFrame = null!, imgGrade = null!, imgType = null!;
    Label txtLevel = null!;

    protected void Clear() => goRoot.SetActive(false);

    /// <summary>
    /// The item's rarity picks both the frame and the grade picture. The type is a sprite number
    /// within the types bundle, so the two arguments must belong together.
    /// </summary>
    protected void Draw(SpecItem item, int level, eSpriteBundle frames, eSpriteBundle types, int type)
    {
        // Brings back a cell that an earlier preset without this item has cleared.
        goRoot.SetActive(true);
        imgItem.Picture = ResourceManager.GetItemIcon(item.id);
        imgFrame.Picture = ResourceManager.GetBundle(frames).GetSprite(item.rarity);
        imgGrade.Picture = ResourceManager.GetGradeResource(item.rarity);
        imgType.Picture = ResourceManager.GetBundle(types).GetSprite(type);
        txtLevel.Write(level);
    }
}

/// <summary>
/// The region icon is chosen by the sub_type of the pet's item.
/// </summary>
public sealed class CellPresetPet : CellPresetItem
{
    public void InitCell(ItemDataPet? pet)
    {
        if (pet is null) Clear();
        else Draw(pet.SpecItem, pet.Level, eSpriteBundle.ITEM_SLOT_FRAME_SQAURE, eSpriteBundle.REGION_ICON, pet.SpecItem.sub_type);
    }
}

/// <summary>
/// The type icon follows the relic's group_id, which comes from SpecRelic and not from the item.
/// </summary>
public sealed class CellPresetRelic : CellPresetItem
{
    public void InitCell(ItemDataRelic? relic)
    {
        if (relic is null) Clear();
        else Draw(relic.SpecItem, relic.Level, eSpriteBundle.ITEM_SLOT_FRAME_SQAURE, eSpriteBundle.DISPATCH_REGION_ICON, relic.SpecRelic.group_id);
    }
}

/// <summary>
/// Uses the long frame, and an icon for the set that the card belongs to.
/// </summary>
public sealed class CellPresetMonsterCard : CellPresetItem
{
    public void InitCell(ItemDataMonsterCard? card)
    {
        if (card is null) Clear();
        else Draw(card.SpecItem, card.Level, eSpriteBundle.ITEM_SLOT_FRAME_LONGSQAURE, eSpriteBundle.MONSTER_CARD_SET_ICON, card.SpecMonsterCard.set_group_id);
    }
}

/// <summary>A preset's guardian, with an icon for each of its blessings.</summary>
public sealed class CellPresetGuardian : Component
{
    SceneObject goRoot = null!;
    List<SceneObject> goGuardians = null!;
    List<Image> imgBlassIcons = null!;

    public void InitCell(DefaultPreset preset)
    {
        var guardian = PDManager.Data.Guardian.GetGuardianData(preset.GuardianIdx);
        goRoot.SetActive(guardian is not null);
        if (guardian is null) return;

        // Guardian types count from 1 and the list from 0, so type 1 shows the object at index 0.
        goGuardians.ShowOnly((int)guardian.Type - 1);
        // Icons and blessings are paired by position, and the shorter list ends the loop.
        foreach (var (icon, bless) in imgBlassIcons.Zip(guardian.Blesses))
        {
            icon.Object.SetActive(bless.EffectType != eHeroEffect.NONE);
            // A blessing of type NONE has just been hidden, so no picture is looked up for it.
            if (icon.Object.IsActiveSelf) icon.Picture = ResourceManager.GetGuardianBlessIcon((int)bless.EffectType);
        }
    }
}

/// <summary>One stat, with a value for each weapon slot.</summary>
public sealed class CellPresetStatView : Component
{
    Label txtTitle = null!;
    List<Label> listTxtValue = null!;

    public void SetTitle(string title) => txtTitle.Text = title;

    /// <summary>
    /// The value comes first, so "12" with "%" reads 12%. The index is the weapon slot and must lie
    /// within the list.
    /// </summary>
    public void SetValue(int idx, string subText, string value) => listTxtValue[idx].Text = value + subText;
}
