namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>One option that a drawn card can have, and the range of its value.</summary>
public sealed class SummonMonsterCardOptionSlot : Component
{
    Label txtOptionName = null!, txtProb = null!;

    /// <summary>The option's row.</summary>
    public int OptionId { get; set; }

    protected override void Enabled()
    {
        var option = SpecCall.GetMonsterCardOptionById(OptionId)!;
        txtOptionName.TextLocalize($"HeroEffect_JustName_{option.effect_type.ToEnumString()}");
        txtProb.Text = $"+{option.value_min / 100d}% ~ +{option.value_max / 100d}%";
    }
}
