/*
 * Opens popups and sheets with fixed sample values, so that they can be seen without playing up to
 * them. Screens maps a name to the action that opens the screen; it is built on first use from
 * Shared and the features' own samples, and then kept. A name may occur only once among them,
 * since ToDictionary throws on a duplicate. The item samples read the loaded game data, so that
 * must be there before they run.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Raid;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;
using Thornvale.GameData.Rows;

namespace Thornvale.Robot;

/// <summary>What to fill screens with, for pictures and measurements. There must be a player.</summary>
public static class Samples
{
    /// <summary>Opens the screens that no control leads to; a feature adds its own through <see cref="FeatureScreens"/>.</summary>
    public static IReadOnlyDictionary<string, Action> Screens =>
        field ??= Shared.Concat(FeatureScreens.All.SelectMany(static feature => feature.Samples)).ToDictionary();

    /// <summary>
    /// The lambdas look up popups and game data when a screen is opened, not when the table is
    /// built.
    /// </summary>
    static Dictionary<string, Action> Shared => new()
    {
        ["reward"] = static () => OpenRewards("reward", 8),
        ["hoard"] = static () => OpenRewards("reward", 30),
        ["dungeon"] = static () => OpenRewards("dungeon", 3),
        ["season"] = OpenSeasonReward,
        ["odds"] = OpenBoxOdds,
        ["offline"] = static () => PopupManager.Show<PopupOfflineReward>()!.SetRewardInfo(719, eGameTheme.NORMAL),
        ["currency"] = static () => PopupManager.Show<PopupCurrencyInfoMini>()!
            .SetData(new Vector3(600, 900, 0), eCurrencyType.GEM),
        ["level"] = static () => PopupManager.Show<PopupLevelUp>()!.SetData(128),
        ["notice"] = static () => PopupManager.Show<PopupNotification>()!
            .Init(SpecDataManager.Instance!.SpecNotification.All[0]),
        ["exit"] = InputManager.OpenExitGamePopup,
        ["ad"] = static () => AdNetworkManager.ShowRewardAVIAd(nameof(Samples)),
    };

    static IEnumerable<SpecItem> Items => SpecDataManager.Instance!.SpecItem.All;

    /// <summary>
    /// Filters the whole item table at each read, so code that indexes it in a loop should keep the
    /// list in a local, as OpenBag does.
    /// </summary>
    static List<SpecItem> Equipment => [.. Items.Where(static item => item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR)];

    /// <summary>A screen of 300 cells that show the player's equipment, over and over.</summary>
    public static SceneObject OpenBag()
    {
        var bag = Templates.Build("SampleInventory");
        var equipment = Equipment;
        // The index wraps round: with 120 pieces of equipment, cell 120 shows piece 0 again. An
        // empty list would make the remainder throw.
        foreach (var (index, cell) in bag.GetAllBelow<CellItemView>().Index())
            cell.InitCell(eItemCellViewType.EQ_INVENTORY, ItemSystem.GetData(equipment[index % equipment.Count]), _ => cell.SetSelected(true));
        return bag;
    }

    /// <param name="cause">"summoned", "dungeon" or any other.</param>
    public static void OpenRewards(string cause, int count)
    {
        var rewards = Rewards(count);
        var popup = PopupManager.Show<PopupReward>()!;
        // The two named causes fill the cells and then also set a state on the popup; the last
        // branch sets cells alone.
        if (cause == "summoned")
        {
            popup.SetSummonCellData(rewards);
            popup.SetSummonState(new SummonData(nameof(eSummonType.EQUIPMENT)), isLevelUp: true, canAutoRetry: true);
        }
        else if (cause == "dungeon")
        {
            popup.SetDungeonCellData(rewards, isDungeonResult: true);
            popup.SetDungeonState(SpecCall.GetStage(eStageType.DUNGEON_GOLD, 1)!);
        }
        else popup.SetNormalCellData(rewards);
    }

    /// <summary>Gold, gems and stones, then equipment of all grades.</summary>
    public static List<RewardData> Rewards(int count)
    {
        RewardData[] riches =
            [new((int)eCurrencyType.GOLD, 48_200), new((int)eCurrencyType.GEM, 12_000), new((int)eCurrencyType.SMELT_STONE, 35)];
        // Takes the pieces at index 0, 5, 10 and so on, which spreads a short list over the table.
        var gear = Equipment.Where(static (_, index) => index % 5 == 0).Select(static item => new RewardData(item, 1));
        // The three currencies count too: 8 gives them and five pieces, 3 gives no equipment at
        // all. When the gear runs out, the list is shorter than asked for.
        return [.. riches.Concat(gear).Take(count)];
    }

    static void OpenSeasonReward()
    {
        var popup = PopupManager.Show<PopupBossRaidSeasonReward>()!;
        popup.SetRank(22);
        popup.SetRewardList([new((int)eCurrencyType.RAID_COIN, 1_500)]);
    }

    static void OpenBoxOdds()
    {
        // This view is built on a canvas of its own, set on top, instead of being shown through
        // PopupManager.
        var sheet = Canvas.Make(nameof(PopupBoxProbView));
        sheet.IsOnTop = true;
        var view = Templates.Build<PopupBoxProbView>(sheet.Object);
        view.Show();
        // Shows the gift box of the last season pass in the table; an empty table would throw.
        view.List(SpecCall.GetBox(SpecDataManager.Instance!.SpecSeasonPass.All[^1].gift_box_group_id));
    }
}
