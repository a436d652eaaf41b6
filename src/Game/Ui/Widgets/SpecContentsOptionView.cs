namespace Thornvale.Game.Ui.Widgets;

/// <summary>Writes one number of the game's options. The template names the option, so a misspelt one fails its check.</summary>
public sealed class SpecContentsOptionView : Component
{
    Label txtDesc = null!;

    public eOption optionKey { get; set; }

    protected override void Enabled() => UpdateVieW();

    public void UpdateVieW() => txtDesc.Text = SpecDataManager.Instance!.HasOption(optionKey) ? SpecCall.Option(optionKey).ToString() : "";
}
