using Thornvale.Engine.Screens;

namespace Thornvale.Gallery;

/// <summary>A template from content/screens, as it looks before anyone fills it.</summary>
public sealed class ScreenExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("screens", ".xml").Select(static name => Path.GetFileNameWithoutExtension(name));

    public override void Show(Loop loop, Wish wish)
    {
        Canvas.MakeCamera();
        var sheet = Canvas.Make("Sheet");
        Templates.Build(wish.Item, sheet.Object);
    }
}
