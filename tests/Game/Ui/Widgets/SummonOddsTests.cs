/*
 * Checks the screens that tell a player the odds of a summon: how rates become percentages, and
 * when the link to the published odds is offered. Both tests fill a real template with small data
 * and read the elements that are switched on.
 */
using Thornvale.Game.Ui.Summon;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class SummonOddsTests : WidgetTest
{
    const int CommonRapier = 10101, FinestRapier = 10514;

    [Theory, InlineData(5999, 1, "99.983%", "0.017%"), InlineData(9997, 3, "99.970%", "0.030%"), InlineData(0, 0, "0.000%", "0.000%")]
    public void All_odds_have_three_decimals(int common, int finest, string first, string last)
    {
        // Rates are shares of their sum, not percentages. 5999 and 1 make 6000, so the finest gets
        // 1 / 6000 = 0.01667 %, shown as 0.017%. With a sum of zero the lines must read 0.000%.
        SpecBox[] box = [new() { reward_id = CommonRapier, rate = common }, new() { reward_id = FinestRapier, rate = finest }];
        var cell = Templates.Build(nameof(ePoolUIType.CellSummonProbability), Sheet).Get<CellSummonProbabilityTable>()!;

        cell.Init(isOffSSS: false, new ProbabilityTable(box, static item => item.rarity), level: 1, currLevel: 2);

        // There is one line for each of six rarities. The four between the two rapiers have no
        // item in the box and still show zero.
        Assert.Equal([first, "0.000%", "0.000%", "0.000%", "0.000%", last], All(cell, "txtProb").Select(static line => line.Get<Label>()!.Text));
        Assert.Equal((true, false), (Shows(cell, "goBefore"), Shows(cell, "goCurr")));
    }

    [Theory, InlineData("https://example.com/odds", true), InlineData("http://example.com/odds", false), InlineData("example.com", false)]
    public void Only_an_address_that_can_be_opened_has_a_button(string address, bool isShown)
    {
        // Replaces the shared links before the table is built, with the address under test as the
        // only entry.
        Links.Instance = new Links { Probabilities = new() { [eProbLinkType.EQ] = address } };
        var table = Templates.Build<SummonProbabilityTableView>(Sheet);
        table.Show(eSummonType.EQUIPMENT, level: 1);
        Assert.Equal(isShown, Shows(table, "goProbLink"));
    }
}
