namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows the value of one game option. The template names the option, so a misspelling fails the template test.</summary>
public sealed class SpecContentsOptionView : Component
{
    Label txtDesc = null!;

    public eOption optionKey { get; set; }

    protected override void Enabled() => UpdateVieW();

    public void UpdateVieW() => txtDesc.Text = SpecDataManager.Instance!.HasOption(optionKey) ? SpecCall.Option(optionKey).ToString() : "";
}
