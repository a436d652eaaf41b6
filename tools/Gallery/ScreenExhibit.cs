using Thornvale.Engine.Screens;

namespace Thornvale.Gallery;

/// <summary>
/// A template from content/screens with its texts in any language. Its class stays switched off, so it is seen as it lies in the
/// file.
/// </summary>
public sealed class ScreenExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("screens", ".xml").Select(static name => Path.GetFileNameWithoutExtension(name));

    public override IReadOnlyList<float> Moments => [.5f];

    public override void Show(Loop loop, ExhibitRequest request)
    {
        // Templates find only the classes of what has been loaded.
        System.Reflection.Assembly.Load(typeof(Game.Services.PopupManager).Assembly.GetName());
        var texts = GameData.Tables.TextFolder.Read(loop.Content.PathOf("texts"), request.Language);
        Templates.TextByKey = (label, key) => label.Text = texts.GetValueOrDefault(key, key);
        Canvas.MakeCamera();
        var screen = Templates.Build(request.Item, Canvas.Make("Sheet").Object, isActive: false);
        foreach (var component in screen.GetAllBelow<Component>(includeInactive: true))
            if (component.GetType().Assembly != typeof(Loop).Assembly) component.IsEnabled = false;
        screen.SetActive(true);
    }
}
