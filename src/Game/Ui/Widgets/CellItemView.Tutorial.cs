using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Ui.Widgets;

public sealed partial class CellItemView
{
    /// <summary>Marks this cell if the playing tutorial points at its item.</summary>
    public void CheckTutorial()
    {
        var type = TutorialManager.CurPlayingTutorial?.tutorialType ?? eTutorialType.NONE;
        var (target, order) = TaughtBy(type);

        // A cell that only shows the item, such as the one in a detail view, has nothing to click.
        TutorialElement.Mark(Object, target is not null && ReferenceEquals(target, BindedData) && _callback is not null, type, order, Object);
    }

    /// <returns>The item that the tutorial points at, and its marker: the first owned one of the lowest rarity among those it teaches.</returns>
    internal static (IItemData? Item, int Order) TaughtBy(eTutorialType type)
    {
        (IEnumerable<IItemData>? taught, int order) = type switch
        {
            eTutorialType.PET => (PDManager.Data.Pet.All, 2),
            eTutorialType.COSTUME_LEVELUP => (Costumes(static costume => costume.WeaponType == eWeaponType.SPEAR), 3),
            eTutorialType.DISPATCH =>
                (Costumes(static costume => costume is { WeaponType: eWeaponType.CROSSBOW, SpecCostume.attribute: (int)eAttributeType.LIGHTNING }), 5),
            _ => (null, 0),
        };
        return (taught?.Where(static item => item.Unlocked).MinBy(static item => item.SpecItem.rarity), order);
    }

    static IEnumerable<IItemData> Costumes(Func<ItemDataCostume, bool> which) => PDManager.Data.Costume.All.Where(which);
}
