namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>Extensions shared by the card screens.</summary>
static class MonsterCardLists
{
    const float ScrollDelay = .1f, ScrollSeconds = .4f;

    public static void ScrollToStart(this CellList list) => _ = list.ScrollToCeneter(0, ScrollDelay, ScrollSeconds);

    /// <param name="prefix">The start of the text's key, which ends in the effect's name.</param>
    public static void ShowEffect(this Label label, eHeroEffect type, double value, string prefix = "HeroEffect_") =>
        label.TextLocalize(prefix + type.ToEnumString(), HeroEffect.GetValueForDisplay(type, value));

    /// <summary>Shows a dash for an option that the card lacks.</summary>
    public static void ShowOption(this Label label, ItemDataMonsterCard card, int index)
    {
        if (index < card.Options.Count) label.ShowEffect(card.Options[index].EffectType, card.Options[index].Value);
        else label.TextLocalize("-");
    }
}
