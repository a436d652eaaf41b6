/*
 * Pins down how a HeroEffect works out its value from modifiers, and how that value is shown. The
 * tests fill an effect through Add, which wraps each number in a modifier with a mode, a layer and
 * a source, and then read Value or ValueRate. Rates are kept in ten-thousandths, so 1500 stands
 * for .15.
 */
namespace Thornvale.Game.Tests.Battle.Units;

public class HeroEffectTests
{
    const eStatLayerOrder Low = eStatLayerOrder.ALBUM, High = eStatLayerOrder.GUARDIAN_EQUIPPED;

    /// <summary>
    /// The 500 goes on the second layer, the 1000 on Low. A sum gives 1500 wherever they lie; a
    /// compounding effect gives 1.05 × 1.1 = 1.155 on two layers, hence 1550, but 1500 on one.
    /// </summary>
    [Theory]
    [InlineData(eHeroEffect.GOLD_GAIN_RATE_UP, High, 1500, .15)]
    [InlineData(eHeroEffect.ATK_POWER_RATE_UP, High, 1550, .155)]
    [InlineData(eHeroEffect.ATK_POWER_RATE_UP, Low, 1500, .15)]
    public void Sources_on_one_layer_add_up_and_layers_compound_unless_they_are_sums(eHeroEffect type, eStatLayerOrder secondLayer, double value, double rate)
    {
        var effect = new HeroEffect(type, 0);
        Add(effect, 500, secondLayer);
        Add(effect, 1000, Low);

        Assert.Equal(value, effect.Value, 6);
        Assert.Equal(rate, effect.ValueRate, 6);
    }

    /// <summary>
    /// Order of adding decides. 100 with .1 and .2 gives 130, not 132, as added percentages share
    /// one base; 10 doubled plus 10 gives 30; percentages of nothing leave the later 10 alone.
    /// </summary>
    [Theory]
    [InlineData(130, eHeroEffectMode.FLAT, 100, eHeroEffectMode.PERCENT_ADD, .1, eHeroEffectMode.PERCENT_ADD, .2)]
    [InlineData(30, eHeroEffectMode.FLAT, 10, eHeroEffectMode.PERCENT_MULT, 1, eHeroEffectMode.FLAT, 10)]
    [InlineData(10, eHeroEffectMode.PERCENT_ADD, .5, eHeroEffectMode.PERCENT_MULT, .5, eHeroEffectMode.FLAT, 10)]
    public void Percentages_raise_what_stands_before_them(double value, eHeroEffectMode first, double a, eHeroEffectMode second, double b, eHeroEffectMode third, double c)
    {
        var effect = new HeroEffect(eHeroEffect.GOLD_GAIN_RATE_UP, 0);
        Add(effect, a, Low, first);
        Add(effect, b, Low, second);
        Add(effect, c, Low, third);

        Assert.Equal(value, effect.Value, 6);
    }

    [Fact]
    public void A_source_leaves_as_a_whole_and_is_told_of_once()
    {
        var effect = new HeroEffect(eHeroEffect.BOSS_DAMAGE_UP, 0);
        foreach (var (value, key) in new[] { (100, "cards"), (200, "pets"), (300, "cards") }) Add(effect, value, Low, source: key);
        int changes = 0;
        // Listening starts after the adding, so only removals count.
        effect.OnUpdate.Add(() => changes++);

        Assert.True(effect.RemoveAllModifiersFromSource("cards"));
        Assert.False(effect.RemoveAllModifiersFromSource("cards") || effect.RemoveAllModifiersFromSource(""));
        // The count is read before Value, so the notice must come from the removal and not from
        // this read.
        Assert.Equal((1, 200), (changes, Math.Round(effect.Value)));
    }

    [Theory]
    [InlineData(eHeroEffect.SKILL_HAMMER_3_STUN_ADD_SEC, 1500, "1.5")]
    [InlineData(eHeroEffect.SKILL_RAPIER_2_ADD_HIT, 2, "2")]
    [InlineData(eHeroEffect.BOSS_DAMAGE_UP, 2500, "25")]
    [InlineData(eHeroEffect.MAX_MEDITATION_POINT_UP, 12000, "12,000")]
    public void Each_effect_is_shown_in_its_unit(eHeroEffect type, double value, string text) => Assert.Equal(text, HeroEffect.GetValueForDisplay(type, value));

    static void Add(HeroEffect effect, double value, eStatLayerOrder layer, eHeroEffectMode mode = eHeroEffectMode.FLAT, string source = "any")
    {
        var modifier = new HeroEffectModifier(value, mode, layer);
        modifier.SetSource(source);
        effect.AddModfier(modifier);
    }
}
