namespace Thornvale.Game.Ui.Widgets;

/// <summary>Builds a template inside its element when that is first shown, so that a large page costs nothing until then.</summary>
public sealed class LazyTemplate : Component
{
    public string Template { get; set; } = "";

    protected override void Created() => Templates.Build(Template, Object);
}
