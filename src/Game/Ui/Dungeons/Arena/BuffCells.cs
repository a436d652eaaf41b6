/*
 * Fills the cells of the arena's buff selection. The small buff cell writes the effect text and
 * icon, and the card on offer extends it with a grade, an animation and the buff row that the
 * popup reads back on confirming. The weapon cell shows an equipped weapon and hides itself for an
 * empty slot.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A buff with its icon and effect.</summary>
public class CellMonsterCardDungeonMiniBuffInfo : Component
{
    Label txtDesc = null!;
    Image imgIcon = null!;

    public void Init(eHeroEffect type, double value, string icon)
    {
        txtDesc.TextLocalize($"HeroEffect_{type}", HeroEffect.GetValueForDisplay(type, value));
        imgIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.MONSTER_CARD_DUNGEON_BUFF_ICON).GetSprite(icon);
    }
}

/// <summary>One of the three buff cards on offer.</summary>
public sealed class CellMonsterCardDungeonBuff : CellMonsterCardDungeonMiniBuffInfo
{
    List<SceneObject> listGrade = null!;

    /// <summary>
    /// Null until the first InitCell; the popup reads it after dealing the cards.
    /// </summary>
    public SpecDungeonBuff? Spec { get; private set; }

    public void InitCell(SpecDungeonBuff spec)
    {
        Spec = spec;
        Init(spec.effect_type, spec.value, spec.icon!);
        // Grades count from 1 and the list from 0, so grade 3 shows entry 2.
        listGrade.ShowOnly(spec.grade - 1);
        Get<Animator>()!.Play("Deal");
    }

    public void SetSelected(bool active) => Get<Animator>()!.Play(active ? "Select" : "Idle");
}

/// <summary>A weapon that the hero carries, with the element of its costume.</summary>
public sealed class CellMonsterCardSelectHeroWeapon : Component
{
    Image imgFrame = null!, imgGrade = null!, imgWeapon = null!, imgAttribute = null!;

    public void Init(ItemDataWeapon? weapon, ItemDataCostume? costume)
    {
        Object.SetActive(weapon is not null);
        // An empty slot is hidden above and leaves here, before the weapon's data is read.
        if (weapon is null) return;

        imgFrame.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_RROUND).GetSprite(weapon.SpecItem.rarity);
        imgGrade.Picture = ResourceManager.GetGrade2Resource(weapon.SpecItem);
        imgWeapon.Picture = ResourceManager.GetItemIcon(weapon.Id);
        // A weapon without a costume has no element to show, so the icon is switched off and the
        // costume lookup is skipped.
        imgAttribute.Object.SetActive(costume is not null);
        if (costume is not null)
            imgAttribute.Picture = ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite((int)SpecCall.GetCostumeByItemId(costume.Id)!.attribute);
    }
}
