/*
 * Pins down how a Stat combines its base value with modifiers on several layers, how it describes
 * itself and when it reports a change. Each test builds its own stat, adds modifiers and reads the
 * result.
 */
namespace Thornvale.Game.Tests.Battle.Units;

public sealed class StatTests
{
    const eStatLayerOrder Worn = eStatLayerOrder.EQUIPMENT_EQUIPPED, Owned = eStatLayerOrder.EQUIPMENT_BASIC;

    /// <summary>
    /// The base counts as a layer of its own. For the rate, 200 and 300 on one layer give 1.05 ×
    /// 1.05, hence 1025; on two layers 1.05 × 1.02 × 1.03 gives 1031.3.
    /// </summary>
    [Theory]
    [InlineData(eStat.atk_power, Owned, 1000)]
    [InlineData(eStat.critical_rate, Worn, 1025)]
    [InlineData(eStat.critical_rate, Owned, 1031.3)]
    public void Amounts_add_their_layers_and_rates_compound_them(eStat type, eStatLayerOrder second, double expected)
    {
        var stat = new Stat(type, 500);
        stat.AddModfier(new StatModifier(200, eStatMode.FLAT, second, -1));
        stat.AddModfier(new StatModifier(300, eStatMode.FLAT, Worn, -1));
        Assert.Equal(expected, stat.Value, 6);
    }

    [Fact]
    public void A_percentage_raises_only_what_stands_before_it_on_its_layer()
    {
        var stat = new Stat(eStat.max_hp, 0);
        stat.AddModfier(new StatModifier(100, eStatMode.FLAT, Worn, -1));
        stat.AddModfier(new StatModifier(.1, eStatMode.PERCENT_ADD, Worn, -1));
        stat.AddModfier(new StatModifier(.2, eStatMode.PERCENT_ADD, Owned, -1));
        stat.AddModfier(new StatModifier(100, eStatMode.FLAT, Owned, -1));
        // The worn layer gives 100 × 1.1 = 110. On the owned layer the percentage comes before the
        // 100 and finds nothing to raise, so 100 is added.
        Assert.Equal(210, stat.Value, 6);
    }

    [Fact]
    public void A_stat_names_all_that_it_is_made_of()
    {
        var stat = new Stat(eStat.atk_power, 500);
        foreach (var (value, layer, key) in new[] { (20, Owned, "Weapon_101"), (300, Worn, "HERO_WEAPON") })
        {
            var modifier = new StatModifier(value, eStatMode.FLAT, layer, -1);
            modifier.SetKey(key);
            stat.AddModfier(modifier);
        }
        // The weapon added first is named last, so the text doesn't follow the order of adding.
        Assert.Equal("atk_power 820 = 500, EQUIPMENT_EQUIPPED 300 (HERO_WEAPON), EQUIPMENT_BASIC 20 (Weapon_101)", stat.ToString());
    }

    [Fact]
    public void A_change_is_told_at_the_next_read()
    {
        var stat = new Stat(eStat.max_hp, 1);
        int told = 0;
        stat.OnUpdate.Add(() => told++);
        stat.ChangeBaseValue(2);
        Assert.Equal(0, told);
        // The tuple is filled from left to right: the first read tells the listener, the second
        // finds nothing new.
        Assert.Equal((2, 2, 1), (stat.Value, stat.Value, told));
    }
}
