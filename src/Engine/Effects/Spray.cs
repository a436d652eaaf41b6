using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

enum SprayShape { Point, Disc, Ring, Box }

/// <summary>A particle emitter, or a single picture.</summary>
sealed record SprayData : PartData
{
    /// <summary>The number of particles emitted at once.</summary>
    public int Burst { get; init; }

    /// <summary>Particles per second while the effect emits.</summary>
    public float Rate { get; init; }

    public SprayShape Shape { get; init; }
    public Vector2 Spread { get; init; }
    public Range Speed { get; init; }

    /// <summary>The direction in degrees counter-clockwise from forward; null means away from the centre.</summary>
    public Range? Toward { get; init; }

    /// <summary>The share of speed lost per second.</summary>
    public float Drag { get; init; }

    /// <summary>Gravity in units per second squared.</summary>
    public float Fall { get; init; }

    public Range Turn { get; init; }
    public Range Spin { get; init; }

    /// <summary>Aligns particles with their velocity and lengthens them by this much per unit of speed.</summary>
    public float? Stretch { get; init; }

    /// <summary>Width as a share of the picture's own.</summary>
    public float Wide { get; init; } = 1;

    /// <summary>Particles grow only along one axis, like rays.</summary>
    public bool IsSlim { get; init; }

    /// <summary>Particles are simulated in world space and do not follow the effect.</summary>
    public bool Stays { get; init; }

    /// <summary>Particles use the screen's up direction, wherever the effect points.</summary>
    public bool IsUpright { get; init; }

    /// <summary>Particles fade where they cross <see cref="EffectStage.Spared"/>.</summary>
    public bool Yields { get; init; }

    /// <summary>The effect time in seconds at which continuous emission stops.</summary>
    public float Until { get; init; } = float.MaxValue;

    /// <summary>The maximum number of live particles.</summary>
    public int Most => Math.Max(1, Burst * 2 + (int)MathF.Ceiling(Rate * Life.To * 1.5f) + 1);

    public override Part Start() => new Spray(this);
}

sealed class Spray(SprayData data) : Part
{
    /// <summary>What yields has this alpha within the reach, and its own from twice the distance on.</summary>
    const float YieldingShare = .4f, YieldingReach = .9f;

    Speck[] specks = new Speck[data.Most];
    int count;
    float owed;
    Picture? picture;

    public override bool IsAlive => count > 0;

    public override void Clear()
    {
        count = 0;
        owed = 0;
    }

    public override void Step(in EffectClock clock, in EffectSpace space, ref Chance chance)
    {
        Move(clock.Seconds);
        for (int bursts = data.Burst > 0 ? clock.CountOf(data.Delay) : 0; bursts > 0; bursts--)
            for (int i = 0; i < data.Burst; i++) Emit(space, clock.Life, ref chance);

        if (!clock.IsEmitting || data.Rate <= 0 || clock.To < data.Delay || clock.From > data.Until) return;
        for (owed += data.Rate * clock.Seconds; owed >= 1; owed--) Emit(space, clock.Life, ref chance);
    }

    void Move(float seconds)
    {
        float kept = MathF.Exp(-data.Drag * seconds);
        int alive = 0;
        for (int i = 0; i < count; i++)
        {
            ref var speck = ref specks[i];
            speck.Age += seconds;
            if (speck.Age >= speck.Life) continue;
            speck.Speed *= kept;
            speck.Speed.Y -= data.Fall * seconds;
            speck.Position += speck.Speed * seconds;
            speck.Turn += speck.Spin * seconds;
            specks[alive++] = speck;
        }
        count = alive;
    }

    void Emit(in EffectSpace space, float life, ref Chance chance)
    {
        if (count == specks.Length) return;
        var (sin, cos) = MathF.SinCos(chance.Next() * MathF.Tau);
        var place = data.Shape switch
        {
            SprayShape.Disc => new Vector2(cos, sin) * MathF.Sqrt(chance.Next()) * data.Spread,
            SprayShape.Ring => new Vector2(cos, sin) * data.Spread,
            SprayShape.Box => new Vector2(chance.Next() - .5f, chance.Next() - .5f) * data.Spread,
            _ => Vector2.Zero,
        };
        var way = new Vector2(cos, sin);
        if (data.Toward is { } toward)
        {
            (sin, cos) = MathF.SinCos(toward.Pick(ref chance) * MathF.PI / 180);
            way = new Vector2(cos, sin);
        }
        specks[count++] = new Speck
        {
            Origin = space.Origin,
            Position = place,
            Speed = way * data.Speed.Pick(ref chance),
            Life = life > 0 ? life : data.Life.Pick(ref chance),
            Size = data.Size.Pick(ref chance),
            Turn = data.Turn.Pick(ref chance) * MathF.PI / 180,
            Spin = data.Spin.Pick(ref chance) * MathF.PI / 180,
        };
    }

    public override void Draw(DrawList list, in EffectSpace space, in Paint paint)
    {
        if (count == 0) return;
        // All outlines are drawn first, so that overlapping particles share one.
        if (data.Edge is { } edge) Draw(list, space, paint, edge, static high => MathF.Min(high * .45f, EdgeWidth * (2 + high)));
        Draw(list, space, paint, null, static _ => 0);
        if (data.Heart is { } heart) Draw(list, space, paint, heart, static high => high * (HeartShare - 1));
    }

    /// <param name="instead">Replaces the particle's colour but keeps its alpha.</param>
    /// <param name="larger">Returns the growth in both directions for a particle of a given height.</param>
    void Draw(DrawList list, in EffectSpace space, in Paint paint, Color? instead, Func<float, float> larger)
    {
        picture ??= Loop.Current.Rendering.Pictures.Get(data.Picture);
        float shape = picture.Size.X / picture.Size.Y * data.Wide;
        var half = new Vector2(.5f);
        var spared = data.Yields ? Loop.Current.Effects.Spared : null;
        var start = space.About(data.At).Origin - space.Origin;
        var (across, up) = data.IsUpright ? (space.Side, space.Rise) : (space.Ahead, space.Up);
        for (int i = 0; i < count; i++)
        {
            ref readonly var speck = ref specks[i];
            float share = speck.Age / speck.Life, high = speck.Size * data.Grow.At(share), turn = speck.Turn;
            float wide = (data.IsSlim ? speck.Size : high) * shape;
            if (data.Stretch is { } stretch)
            {
                turn = MathF.Atan2(speck.Speed.Y, speck.Speed.X);
                wide *= 1 + stretch * speck.Speed.Length();
            }
            float more = larger(MathF.Min(high, MathF.Abs(wide)));
            var (sin, cos) = MathF.SinCos(turn);
            Vector3 x = (across * cos + up * sin) * (wide + more * MathF.Sign(wide)), y = (up * cos - across * sin) * (high + more);
            var at = (data.Stays ? speck.Origin : space.Origin) + start + space.Ahead * speck.Position.X + up * speck.Position.Y;
            var place = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, 0, 0, 1, 0, at.X, at.Y, at.Z, 1);
            var color = data.Colors.At(share);
            if (spared is { } kept) color = color.WithAlpha(color.A * ShareBefore(kept - at, x, y));
            list.Draw(picture, place, new Area(-half, half), Lit(paint, instead?.WithAlpha(color.A) ?? color, data.Glow));
        }
    }

    /// <param name="place">From the particle's centre.</param>
    /// <param name="x">The particle's width.</param>
    /// <param name="y">Its height.</param>
    static float ShareBefore(Vector3 place, Vector3 x, Vector3 y)
    {
        float distance = new Vector2(Beyond(place, x), Beyond(place, y)).Length();
        return float.Lerp(YieldingShare, 1, Math.Clamp(distance / YieldingReach - 1, 0, 1));

        static float Beyond(Vector3 place, Vector3 side)
        {
            float length = MathF.Max(side.Length(), 1e-3f);
            return MathF.Max(MathF.Abs(Vector3.Dot(place, side)) / length - length / 2, 0);
        }
    }

    struct Speck
    {
        public Vector3 Origin;
        public Vector2 Position, Speed;
        public float Age, Life, Size, Turn, Spin;
    }
}
