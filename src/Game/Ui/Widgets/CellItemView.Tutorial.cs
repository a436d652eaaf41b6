using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Ui.Widgets;

public sealed partial class CellItemView
{
    /// <summary>Marks this cell if the playing tutorial points at its item: the first owned one of the lowest rarity among those it teaches.</summary>
    public void CheckTutorial()
    {
        var type = TutorialManager.CurPlayingTutorial?.tutorialType ?? eTutorialType.NONE;
        (IEnumerable<IItemData>? taught, int order) = type switch
        {
            eTutorialType.PET => (PDManager.Data.Pet.All, 2),
            eTutorialType.COSTUME_LEVELUP => (Costumes(static costume => costume.WeaponType == eWeaponType.SPEAR), 3),
            eTutorialType.DISPATCH =>
                (Costumes(static costume => costume is { WeaponType: eWeaponType.CROSSBOW, SpecCostume.attribute: (int)eAttributeType.LIGHTNING }), 5),
            _ => (null, 0),
        };
        var target = taught?.Where(static item => item.Unlocked).MinBy(static item => item.SpecItem.rarity);

        // A cell that only shows the item, such as the one in a detail view, has nothing to click.
        TutorialElement.Mark(Object, target is not null && ReferenceEquals(target, BindedData) && _callback is not null, type, order, Object);
    }

    static IEnumerable<IItemData> Costumes(Func<ItemDataCostume, bool> which) => PDManager.Data.Costume.All.Where(which);
}
