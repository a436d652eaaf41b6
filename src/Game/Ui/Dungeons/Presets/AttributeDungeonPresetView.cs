/*
 * Specialises the preset view for levels whose stage order doubles as an element number. Element
 * drives the title, the background, the automatic equipment and the test for both bonuses.
 * UpdateView lets the base draw first, which also reaches the overridden title and guardian steps,
 * and then adds the two bonus lines and the background.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The loadout for one attribute dungeon level, with the bonuses that costumes and guardians of its element give.</summary>
public sealed class AttributeDungeonPresetView : DungeonPresetView
{
    List<AttributeDungeonDescription> listDungeonDesc = null!;
    List<SceneObject> listGoGuardianAttributeBonusArrow = null!, listGoBG = null!;

    protected override (string Placement, string Detail) Advert => ("attribute_dungeon", "ad_dungeon_attribute");

    int Element => _binededStage.stage_order;
    /// <summary>
    /// If the lookup yields no guardian, there is no bonus.
    /// </summary>
    bool HasGuardianBonus => Player.Guardian.GetGuardianData(_binededPreset.SelectedGuardianId) is { } guardian && (int)guardian.Spec.attribute == Element;

    public override (List<int>? Weapons, List<int>? Costumes) GetAutoEquipList() => AutoEquipSystem.GetAttributeAutoEquipList(Element, false, out _);

    /// <summary>
    /// Takes the first unlocked guardian of the element, whatever its level. With null,
    /// OnClickQuickEquip stores 0.
    /// </summary>
    public override GuardianData? GetAutoEquipGuardian() =>
        Player.Guardian.All.FirstOrDefault(guardian => guardian.Unlocked && (int)guardian.Spec.attribute == Element);

    public override void UpdateView()
    {
        base.UpdateView();
        UpdateDesc();
        UpdateBG();
    }

    public override void UpdateTitleText() => txtTitle.TextLocalize($"AttributeDungeon_LevelTitle_{Element}");

    public override void UpdateGuardianCell()
    {
        base.UpdateGuardianCell();
        // The index is a position in id order, so the arrows must be listed in that order too; -1
        // stands for no arrow.
        listGoGuardianAttributeBonusArrow.ShowOnly(HasGuardianBonus ? GuardiansById.FindIndex(one => one.Id == _binededPreset.SelectedGuardianId) : -1);
    }

    public void UpdateDesc()
    {
        bool hasCostumeBonus = _binededPreset.EquipedCostumeIds.Any(id => SpecCall.GetCostumeByItemId(id) is { } row && (int)row.attribute == Element);
        listDungeonDesc[0].Init((eAttributeType)Element, hasCostumeBonus);
        // Integer division drops the remainder: an option of 1250 is shown as 12.
        listDungeonDesc[0].SetDesc("AttributeDungeon_Level_Desc_1", SpecCall.Option(eOption.DUNGEON_ATTRIBUTE_COSTUME_BONUS) / 100);
        listDungeonDesc[1].Init((eAttributeType)Element, HasGuardianBonus);
        listDungeonDesc[1].SetDesc("AttributeDungeon_Level_Desc_2", SpecCall.Option(eOption.DUNGEON_ATTRIBUTE_GUARDIAN_BONUS) / 100);
    }

    /// <summary>
    /// Elements start at 1 and the backgrounds at index 0.
    /// </summary>
    public void UpdateBG() => listGoBG.ShowOnly(Element - 1);

    protected override bool HasBonus(eAttributeType element) => (int)element == Element;
}
