using System.Globalization;
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.World;

namespace Thornvale.Gallery;

/// <summary>
/// A place ("coast", "coast~dusk") through the battle camera, with the hero and some monsters. Further words: "x:10" and "z:-8" move
/// the hero, "tilt:15" and "distance:29" set the camera, and figure names ("monsters/sea_otter") choose the monsters.
/// </summary>
public sealed class PlaceExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("art/places", "layout.json").Select(name => name.Split('/')[2]);

    public override IReadOnlyList<float> Moments => [.5f];

    public override void Show(Loop loop, ExhibitRequest request)
    {
        float x = Number("x", 0), z = Number("z", 0);
        Stage.Show(request.Item, new Vector3(x + 1.5f, 0, z), Number("tilt", CameraManager.DEFAULT_CAM_ROTATION_X), Number("distance", 24));
        Stage.Stand("hero/rapier", x, z);
        string[] monsters = [.. request.Rest.Where(word => word.Contains('/'))];
        if (monsters.Length == 0) monsters = ["monsters/hedgehog", "monsters/shrew", "monsters/mole"];
        for (int i = 0; i < monsters.Length; i++)
            Stage.Stand(monsters[i], x + 3.5f + i % 2 * 2, z + 4 - i * 4).Object.Scale = new Vector3(-1, 1, 1);

        float Number(string name, float otherwise) =>
            request.Rest.FirstOrDefault(word => word.StartsWith(name + ':', StringComparison.Ordinal)) is { } found
                ? float.Parse(found[(name.Length + 1)..], CultureInfo.InvariantCulture)
                : otherwise;
    }
}

/// <summary>A place and a camera without a battle.</summary>
public static class Stage
{
    public static Camera Show(string place, Vector3 focus, float tilt = CameraManager.DEFAULT_CAM_ROTATION_X, float distance = 24)
    {
        var layout = PlaceLayout.Read(place) ?? throw new ArgumentException($"There is no place '{place}'.");
        var background = BGTemplates.Make(place, layout);
        background.Get<BGModel>()!.Init();
        // Clouds drift around the battle's follow point, which isn't here.
        foreach (var mover in background.GetAllBelow<BGMover>()) mover.IsEnabled = false;
        var eye = new SceneObject("eye") { Angles = new Vector3(tilt, 0, 0) };
        eye.Position = focus - Vector3.Transform(Vector3.UnitZ, eye.Rotation) * distance;
        var camera = eye.Add<Camera>();
        camera.FieldOfView = CameraManager.FieldOfView;
        return camera;
    }

    public static Figure Stand(string figure, float x, float z)
    {
        var thing = new SceneObject(figure) { Position = new Vector3(x, 0, z) };
        return thing.Add<Figure>().Show(figure);
    }
}
