namespace Thornvale.Game.Ui.Widgets;

public static class EffectTexts
{
    /// <summary>Writes a line such as "Attack +3%", which follows a change of language.</summary>
    public static void WriteEffect(this Label label, eHeroEffect effect, double value) =>
        label.TextLocalize($"HeroEffect_{effect}", HeroEffect.GetValueForDisplay(effect, value));
}
