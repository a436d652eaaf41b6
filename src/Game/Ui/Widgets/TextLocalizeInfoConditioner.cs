namespace Thornvale.Game.Ui.Widgets;

/// <summary>Once its label is hidden, a change of language no longer writes into it.</summary>
public sealed class TextLocalizeInfoConditioner : Component
{
    protected override void Disabled() => Get<TextLocalizer>()?.Destroy();
}
