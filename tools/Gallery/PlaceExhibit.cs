using Thornvale.Engine.Figures;

namespace Thornvale.Gallery;

/// <summary>
/// A region ("coast", "coast~evening") as the fight shows it, with the hero and some beasts. Further words: a number scrolls it by units of
/// the drawing, names ("monsters/sea_otter") choose the beasts.
/// </summary>
public sealed class PlaceExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("art/places", "layout.json").Select(name => name.Split('/')[2]);

    public override IReadOnlyList<float> Moments => [.5f];

    public override void Show(Loop loop, ExhibitRequest request)
    {
        float x = 0;
        List<string> beasts = [];
        foreach (string word in request.Rest)
        {
            if (float.TryParse(word, System.Globalization.CultureInfo.InvariantCulture, out float units)) x = units * Scenery.UnitSize;
            else beasts.Add(word);
        }
        if (beasts.Count == 0) beasts = ["monsters/hedgehog", "monsters/shrew"];
        var camera = Stage.Look(x);
        new SceneObject("place").Add<Backdrop>().Show($"places/{request.Item}", camera);
        Stage.Stand("hero/rapier", x - 1.7f, -.6f);
        for (int i = 0; i < beasts.Count; i++) Stage.Stand(beasts[i], x + 1.2f + i, -.2f - i).Object.Scale = new Vector3(-1, 1, 1);
    }
}

/// <summary>The eye and the ground of a fight.</summary>
public static class Stage
{
    /// <summary>As the game looks at its fights: 40 degrees down, the middle of the view at the height of the path.</summary>
    public static Camera Look(float x)
    {
        const float tilt = 40, distance = 17.15f;
        var eye = new SceneObject("eye");
        eye.Angles = new Vector3(tilt, 0, 0);
        eye.Position = new Vector3(x, 0, 0) - Vector3.Transform(Vector3.UnitZ, eye.Rotation) * distance;
        var camera = eye.Add<Camera>();
        camera.FieldOfView = 50;
        return camera;
    }

    public static Figure Stand(string figure, float x, float z)
    {
        var thing = new SceneObject(figure) { Position = new Vector3(x, 0, z) };
        return thing.Add<Figure>().Show(figure);
    }
}
