namespace Thornvale.Game.Ui.Widgets;

public static class HeroEffectTexts
{
    /// <summary>The effect's name and value in one line, such as "Attack +12%".</summary>
    public static string Describe(this eHeroEffect effect, double value) =>
        ("HeroEffect_" + effect.ToEnumString()).Localize(HeroEffect.GetValueForDisplay(effect, value));
}
