namespace Thornvale.Game.Ui.Widgets;

/// <summary>Stops localizing its label once the label is disabled.</summary>
public sealed class TextLocalizeInfoConditioner : Component
{
    protected override void Disabled() => LanguageManager.RemoveTextLocalizeInfo(Get<Label>());
}
