/*
 * Guards the shipped game data: generated files must match their source, the tables must keep the
 * rules the code relies on, and hand-set prices must be plausible. Most tests read the real
 * content folder and fail with a message that names the table and row to correct. One test breaks
 * the data in memory to prove that the rules report it.
 */
using Thornvale.Balance;
using Thornvale.GameData.Rules;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

public class ContentTests
{
    [Fact]
    public void Generated_tables_are_current()
    {
        // Compares the whole text, so a change of spacing alone makes a file stale. All stale
        // tables are gathered before the test fails.
        var stale = Generated.All.Where(table => File.ReadAllText(Content.FileOf(table.Name)) != table.Text())
            .Select(static table => $"{table.Name}.json is not what {table.Source} in tools/Balance/Tables makes.").ToList();

        Assert.True(stale.Count == 0, string.Join('\n', stale) + "\nMake your changes there, then run tools/Balance: it overwrites changes to the JSON files.");
    }

    /// <summary>
    /// Unknown columns are refused here, so a misspelt column name in a file fails instead of being
    /// ignored.
    /// </summary>
    [Fact]
    public void The_data_keep_every_rule_that_the_code_takes_for_granted() =>
        DataRules.Demand(SpecTables.Read(TableFolder.JoinBytes(Content.Folder), refusesUnknownColumns: true));

    [Fact]
    public void Broken_rules_are_named_all_at_once_with_table_row_and_column()
    {
        // Reads the plain document first, because its rows can still be changed. The tables are
        // built from it only after the damage is done.
        var document = SpecReader.Read(TableFolder.Join(Content.Folder));
        document.SpecSpawn[0].monster_id = 7;
        document.SpecPass[0].basic_reward_id = 0;
        document.SpecDrop[0].id = 0;
        document.SpecPlayerLevel.Clear();
        var data = new SpecTables();
        data.OnDeserialize(document);

        string faults = Assert.Throws<InvalidDataException>(() => DataRules.Demand(data)).Message;

        // A fault names the table, the id of the row, the column and the value. The SpecDrop row
        // is listed as 0, because its id is what was broken.
        Assert.Contains("SpecSpawn.json, 1, monster_id: 7", faults);
        Assert.Contains($"SpecPass.json, {document.SpecPass[0].id}, basic_reward_id: 0", faults);
        Assert.Contains("SpecDrop.json, 0, id", faults);
        Assert.Contains("SpecPlayerLevel.json has no rows", faults);
    }

    /// <summary>Their tutorial asks for it as soon as the stage is won.</summary>
    [Fact]
    public void The_stage_that_opens_the_fox_orbs_pays_for_the_first_level_of_one()
    {
        var data = SpecTables.Read(TableFolder.Join(Content.Folder));
        // The value of the unlock is the order of a normal stage. That stage leads to its reward
        // group, where one reward must hold at least as many stones as the first orb's base cost.
        int opening = data.SpecContentUnlock.All.Single(static row => row.key == eContentUnlockKey.FOX_ORB).value;
        var stage = data.SpecStage.All.Single(row => row.stage_type == eStageType.NORMAL && row.stage_order == opening);

        Assert.Contains(data.SpecStageReward.All, reward =>
            reward.group_id == stage.reward_group_id && reward.item_id == (int)eCurrencyType.FOX_ORB_STONE && reward.item_count >= data.SpecFoxOrb.All[0].base_cost);
    }

    /// <summary>The draws are priced by hand, and a missing digit would go unnoticed.</summary>
    [Fact]
    public void Many_draws_of_a_banner_cost_as_much_each_as_few()
    {
        // Leaves out the draws paid by watching an ad and compares the price of one draw within
        // each banner. Equal ratios give exactly equal doubles, so 10 draws for 1000 and 30 for
        // 3000 both count as 100.
        foreach (var costs in SpecTables.Read(TableFolder.Join(Content.Folder)).SpecSummonCost.All.Where(static cost => cost.ad_able == 0).GroupBy(static cost => cost.type))
            Assert.True(costs.Select(static cost => (double)cost.consume_item_count / cost.draw_count).Distinct().Count() == 1, $"SpecSummonCost.json, {costs.Key}");
    }

    /// <summary>So are these wares, which cost at most twice as much as each other.</summary>
    [Fact]
    public void No_price_of_a_coin_shop_has_a_digit_too_few_or_too_many()
    {
        var data = SpecTables.Read(TableFolder.Join(Content.Folder));
        foreach (var (shop, prices) in new[]
        {
            ("SpecGuildShop", data.SpecGuildShop.All.Select(static ware => (ware.id, ware.consume_item_count))),
            ("SpecBossRaidShop", data.SpecBossRaidShop.All.Select(static ware => (ware.id, ware.consume_item_count))),
        })
        {
            // Takes the middle price, the upper one of two if the count is even. With a usual
            // price of 100, prices from 26 to 399 pass, while a digit too many or too few, 1000 or
            // 10, fails.
            long usual = prices.Select(static ware => ware.consume_item_count).Order().ElementAt(prices.Count() / 2);
            foreach (var (id, price) in prices)
                Assert.True(price * 4 > usual && price < usual * 4, $"{shop}.json, {id}: costs {price}, the others about {usual}");
        }
    }

    [Fact]
    public void Everything_has_a_name_in_every_language()
    {
        var data = SpecTables.Read(TableFolder.Join(Content.Folder));

        // Gathers the faults of all texts, so that one run lists everything that lacks a name.
        var faults = new Faults();
        TextRules.Check(data, Path.Combine(Content.Folder, "..", ".."), faults);

        Assert.True(faults.None, faults.ToString());
    }
}
