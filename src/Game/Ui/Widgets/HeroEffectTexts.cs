namespace Thornvale.Game.Ui.Widgets;

public static class HeroEffectTexts
{
    /// <summary>The effect's name and value in one line, such as "Attack +12%".</summary>
    public static string Describe(this eHeroEffect effect, double value) =>
        ("HeroEffect_" + effect.ToEnumString()).Localize(HeroEffect.GetValueForDisplay(effect, value));

    /// <summary>Writes the same line as <see cref="Describe"/>, and keeps it current when the language changes.</summary>
    public static void WriteEffect(this Label label, eHeroEffect effect, double value) =>
        label.TextLocalize("HeroEffect_" + effect.ToEnumString(), HeroEffect.GetValueForDisplay(effect, value));
}
