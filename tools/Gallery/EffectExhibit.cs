/*
 * Shows effects in rows in front of a tilted camera, with the hero standing in each row for scale.
 * Show sets up the camera and the floor, then places one effect per name, and the extra words
 * decide on the hero, rotation and drifting. Floor paints the background and Drift moves an effect
 * along x.
 */
using Thornvale.Engine.Figures;

namespace Thornvale.Gallery;

/// <summary>
/// Effects at several moments, one below the other: "FX_Hit,FX_Heal". The hero is shown for scale ("alone" omits that), "moving" moves the
/// effects, "to:-90" rotates them.
/// </summary>
public sealed class EffectExhibit : Exhibit
{
    const float Distance = 60, Tilt = 40, High = 12;

    public override IReadOnlyList<float> Moments => [.03f, .1f, .2f, .35f, .6f];

    public override IEnumerable<string> Items(ContentFolder content) =>
        content.List("effects", ".effect").Select(static name => name["effects/".Length..^".effect".Length]);

    public override void Show(Loop loop, ExhibitRequest request)
    {
        var eye = new SceneObject("eye") { Angles = new Vector3(Tilt, 0, 0) };
        // Steps back from the origin along the line of sight, so the origin lies in the middle of
        // the picture at Distance.
        eye.Position = Vector3.Transform(new Vector3(0, 0, -Distance), eye.Rotation);
        var camera = eye.Add<Camera>();
        // Chosen so that the view is exactly High units tall at Distance: 6 / 60 is .1, which
        // gives about 11.4 degrees.
        camera.FieldOfView = 2 * MathF.Atan(High / 2 / Distance) * 180 / MathF.PI;
        new SceneObject("floor").Add<Floor>();

        string[] names = request.Item.Split(',');
        // If there are several "to:" words, the last one counts; without any, effects aren't
        // rotated.
        float yaw = 0;
        foreach (string word in request.Rest)
            if (word.StartsWith("to:", StringComparison.Ordinal)) yaw = float.Parse(word[3..], System.Globalization.CultureInfo.InvariantCulture);
        // Each name gets an equal share of the height and stands 82% down in it. With two names
        // the heights are 1.08 and -4.92, measured along the camera's up direction.
        for (int i = 0; i < names.Length; i++)
        {
            // In rows facing the camera instead of on the ground, so that all are at the same distance.
            var at = Vector3.Transform(new Vector3(0, High * (.5f - (i + .82f) / names.Length), 0), eye.Rotation);
            if (!request.Rest.Contains("alone"))
            {
                var fox = new SceneObject("fox") { Position = at }.Add<Figure>().Show("hero/rapier");
                fox.Play("Idle", loop: true);
            }
            var effect = loop.Effects.Make(names[i]);
            effect.Position = at;
            effect.Angles = new Vector3(0, yaw, 0);
            if (request.Rest.Contains("moving")) effect.Add<Drift>();
        }
    }

    sealed class Drift : Component
    {
        /// <summary>
        /// Runs from -3 towards 4.2 at 9 units a second and jumps back every .8 seconds. Only x is
        /// replaced, so the row's height and depth stay.
        /// </summary>
        protected override void Update() => Object.Position = new Vector3(-3 + 9 * (float)(Time.Total % .8), Object.Position.Y, Object.Position.Z);
    }

    sealed class Floor : Visual
    {
        public Floor() => SortingLayer = -100;

        protected override void Draw(DrawList list, Camera camera)
        {
            var projection = list.Projection;
            // Without a projection, the area from -1 to 1 covers the whole picture wherever the
            // camera looks. The old projection must be put back, as later drawings use the same
            // list.
            list.Projection = Matrix4x4.Identity;
            list.Fill(Matrix4x4.Identity, new Area(-Vector2.One, Vector2.One), new Paint(Color.Parse("#A8A06C")));
            list.Projection = projection;
        }
    }
}
