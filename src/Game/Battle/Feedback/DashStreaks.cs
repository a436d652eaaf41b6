namespace Thornvale.Game.Battle.Feedback;

/// <summary>The hero's after-image: streaks with a coloured edge, drawn during fast movement.</summary>
public sealed class DashStreaks : Visual
{
    /// <summary>The streaks reach back to where the hero was about this many seconds ago.</summary>
    const float Lag = .13f;

    const float Shortest = .5f, Longest = 5, EdgeWidth = .05f;

    /// <summary>Height and half width in world units; start and end as shares of the trail.</summary>
    static readonly (float Height, float Width, float From, float To)[] Streaks =
        [(2.15f, .07f, .2f, .7f), (1.6f, .12f, .05f, 1), (1.05f, .15f, 0, .82f), (.55f, .09f, .14f, .94f), (.2f, .06f, .08f, .5f)];

    static readonly Color Paper = new(1, .98f, .9f);

    Picture? picture;
    Vector3 tail;

    public Color Color { get; set; }

    protected override void Enabled()
    {
        base.Enabled();
        tail = Object.WorldPosition;
    }

    protected override void LateUpdate()
    {
        tail = Vector3.Lerp(tail, Object.WorldPosition, MathF.Min(1, Time.Delta / Lag));
        Order = Facing.OrderOf(Object.WorldPosition.Z);
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        Vector3 head = Object.WorldPosition, back = tail - head;
        float length = back.Length();
        if (length < Shortest) return;
        back *= MathF.Min(1, Longest / length);

        picture ??= Loop.Current.Rendering.Pictures.Get("effects/lozenge");
        var eye = camera.Object.World;
        Vector3 up = new(eye.M21, eye.M22, eye.M23), across = Vector3.Normalize(Vector3.Cross(new Vector3(eye.M31, eye.M32, eye.M33), back));
        // A trail into the depth would put all streaks on one line, so they fan out sideways there.
        float fan = MathF.Abs(across.X) * .7f;
        foreach (var (height, width, from, to) in Streaks)
        {
            var start = head + up * height + Vector3.UnitX * ((height - 1.2f) * fan);
            Put(start + back * from, start + back * (to + .04f), across * (width + EdgeWidth), Color);
            Put(start + back * (from + .015f), start + back * to, across * width, Paper);
        }

        void Put(Vector3 a, Vector3 b, Vector3 side, Color color) =>
            list.DrawQuad(picture, a - side, b - side, b + side, a + side, Area.Whole, new Paint(color));
    }
}
