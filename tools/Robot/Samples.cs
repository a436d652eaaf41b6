using Thornvale.Engine.Screens;
using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Systems;
using Thornvale.Game.Ui;
using Thornvale.Game.Ui.Widgets;
using Thornvale.GameData.Enums;
using Thornvale.GameData.Rows;

namespace Thornvale.Robot;

/// <summary>What to fill screens with, for pictures and measurements. There must be a player.</summary>
public static class Samples
{
    static IEnumerable<SpecItem> Items => SpecDataManager.Instance!.SpecItem.All;

    static List<SpecItem> Equipment => [.. Items.Where(static item => item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR)];

    /// <summary>A screen of 300 cells that show the player's equipment, over and over.</summary>
    public static SceneObject OpenBag()
    {
        var bag = Templates.Build("SampleInventory");
        var equipment = Equipment;
        foreach (var (index, cell) in bag.GetAllBelow<CellItemView>().Index())
            cell.InitCell(eItemCellViewType.EQ_INVENTORY, ItemSystem.GetData(equipment[index % equipment.Count]), _ => cell.SetSelected(true));
        return bag;
    }

    /// <summary>Gold, gems and stones, then equipment of all grades.</summary>
    public static List<RewardData> Rewards(int count)
    {
        RewardData[] riches =
            [new((int)eCurrencyType.GOLD, 48_200), new((int)eCurrencyType.GEM, 12_000), new((int)eCurrencyType.SMELT_STONE, 35)];
        var gear = Equipment.Where(static (_, index) => index % 5 == 0).Select(static item => new RewardData(item, 1));
        return [.. riches.Concat(gear).Take(count)];
    }
}
