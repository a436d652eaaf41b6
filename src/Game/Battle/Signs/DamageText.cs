/*
 * Shows one pooled number from pop to fade. Make builds the object once with the style of its
 * type, and Init restarts it for each hit by writing the text, choosing a launch direction and
 * starting a timed return to the pool. Update then advances the clock, and Animate works out size,
 * opacity and position from the elapsed time alone. The lives counter ties each timed return to
 * the use that started it, so a reused object is not sent back by an earlier timer.
 */
namespace Thornvale.Game.Battle.Signs;

/// <summary>A number that pops up over whom it hit, and falls.</summary>
public sealed class DamageText : Component
{
    /// <summary>
    /// In seconds, except Fall, which is a downward acceleration. The number is transparent from
    /// ShownTime on, but goes back to the pool only at LifeTime.
    /// </summary>
    const float LifeTime = 2, ShownTime = .75f, FadeTime = .2f, PopTime = .14f, Fall = 9.5f;

    /// <summary>
    /// X scales the sideways start and speed, Y the upward speed; a Y above 1 also starts the
    /// number higher.
    /// </summary>
    static readonly Vector2[] Fan = [new(.15f, 1), new(-.9f, 1.2f), new(.9f, .8f), new(-.2f, 1.35f), new(-1, .75f), new(.8f, 1.25f)];
    /// <summary>
    /// Shared by all types, so hits of different kinds in a row also take different directions.
    /// </summary>
    static int shown;

    eDamageTextType _type;
    WorldText txtMesh = null!;
    Look look = null!;
    Vector3 start, speed;
    float time;
    /// <summary>
    /// Raised by a new wait, by the return and by disabling; a wait that finds it changed does
    /// nothing.
    /// </summary>
    int lives;

    /// <summary>It has gone back to its pool.</summary>
    public Callbacks OnDestoryItem { get; set; } = new();

    public static SceneObject Make(string name, eDamageTextType type)
    {
        var made = new SceneObject(name);
        var look = LookOf(type);
        var text = made.Add<WorldText>();
        text.SortingLayer = SortingLayers.Texts;
        (text.Face, text.EdgeColor, text.Size) = (look.Face, look.Edge, look.Size);
        if (look.HasMark) text.Mark = Loop.Current.Scenery.Pictures.Get("effects/burst");
        var damage = made.Add<DamageText>();
        damage.txtMesh = text;
        damage.look = look;
        return made;
    }

    /// <summary>
    /// The type should be the one given to Make: it selects the pool for the return, while the look
    /// stays as made.
    /// </summary>
    public void Init(eDamageTextType type, double value, bool isForceKill, Vector3 startPos)
    {
        _type = type;
        if (isForceKill) txtMesh.Set("INFINITE");
        else
        {
            int sign = type == eDamageTextType.HEAL ? 1 : 0;
            // Only healing keeps this sign; otherwise the number is written from index 0, over it.
            txtMesh.Letters[0] = '+';
            txtMesh.SetLength(sign + Utils.WriteAlphabetText(value, txtMesh.Letters[sign..]));
        }
        time = 0;
        // Those that follow each other fan out, so that each can be read.
        var way = Fan[shown = (shown + 1) % Fan.Length];
        start = startPos + new Vector3(way.X * look.Spread * .25f, (way.Y - 1) * 1.3f, 0);
        speed = new Vector3(look.Spread * (way.X + Dice.Looks.Next(-.1f, .1f)), look.Leap * way.Y, 0);
        // Applied at once, so that a reused object doesn't keep the transparency and position of
        // its last use.
        Animate();
        _ = WaitDestroy();
    }

    public async GameTask WaitDestroy()
    {
        int mine = ++lives;
        await Wait.Seconds(LifeTime);
        if (mine == lives) DestoryItem();
    }

    public void DestoryItem()
    {
        // Voids the pending wait, so that an early return isn't followed by a second one.
        lives++;
        DamageTextController.PoolOf(_type).Return(Object);
        OnDestoryItem.Raise();
    }

    protected override void Update()
    {
        time += Time.Delta;
        Animate();
    }

    protected override void Disabled() => lives++;

    /// <summary>It bursts out too large, settles, rises in an arc, and fades as it falls.</summary>
    void Animate()
    {
        float pop = MathF.Min(time / PopTime, 1);
        // Grows from half size to look.Pop in .14 s, then shrinks to normal size by .24 s.
        float size = pop < 1
            ? float.Lerp(.5f, look.Pop, MathF.Sin(pop * MathF.PI / 2))
            : float.Lerp(look.Pop, 1, MathF.Min((time - PopTime) / .1f, 1));
        txtMesh.Size = look.Size * size;
        // Opaque until .55 s, half transparent at .65 s, gone at .75 s.
        txtMesh.Alpha = Math.Clamp((ShownTime - time) / FadeTime, 0, 1);
        float way = MathF.Min(time, ShownTime);
        // With a Leap of 3.7 and a way.Y of 1 it peaks about .72 above its start after .39 s, and
        // is .1 above it at .75 s, where it stops.
        Object.WorldPosition = start + speed * way - new Vector3(0, look.IsFloating ? 0 : Fall / 2 * way * way, 0);
    }

    static Look LookOf(eDamageTextType type)
    {
        Color white = new(1, 1, 1), yellow = new(1, .86f, .28f), orange = new(1, .6f, .16f), red = new(1, .36f, .3f),
            green = new(.55f, .95f, .36f);
        Color night = new(.07f, .08f, .24f), ember = new(.45f, .08f, .05f), ice = new(.6f, .9f, 1), violet = new(.85f, .7f, 1);
        return type switch
        {
            eDamageTextType.HERO_CRITICAL => new Look(yellow, ember, .66f, 1.7f) { HasMark = true },
            eDamageTextType.HERO_DOUBLE_CRITICAL => new Look(orange, ember, .82f, 1.9f) { HasMark = true },
            eDamageTextType.HERO_SKILL => new Look(yellow, night, .54f, 1.45f),
            eDamageTextType.HEAL => new Look(green, night, .5f, 1.2f) { IsFloating = true, Leap = 1.2f, Spread = .1f },
            eDamageTextType.ENEMY_NORMAL => new Look(red, night, .38f, 1.25f) { Leap = 2.6f },
            eDamageTextType.ENEMY_CRITICAL => new Look(red, night, .52f, 1.5f) { Leap = 2.6f },
            eDamageTextType.DEBUFF_NORMAL => new Look(violet, night, .4f, 1.2f),
            eDamageTextType.GUARDIAN_PHEONIX_NORMAL => new Look(orange, ember, .66f, 1.6f),
            eDamageTextType.GUARDIAN_PHEONIX_CRITICAL => new Look(orange, ember, .82f, 1.8f) { HasMark = true },
            eDamageTextType.GUARDIAN_PHEONIX_DEBUFF => new Look(orange, ember, .42f, 1.2f),
            eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL => new Look(ice, night, .66f, 1.6f),
            eDamageTextType.GUARDIAN_ICE_DRAGON_CRITICAL => new Look(ice, night, .82f, 1.8f) { HasMark = true },
            eDamageTextType.GUARDIAN_ICE_DRAGON_DEBUFF => new Look(ice, night, .42f, 1.2f),
            eDamageTextType.GUARDIAN_KIRIN_NORMAL => new Look(violet, night, .66f, 1.6f),
            eDamageTextType.GUARDIAN_KIRIN_CRITICAL => new Look(violet, night, .82f, 1.8f) { HasMark = true },
            eDamageTextType.GUARDIAN_KIRIN_DEBUFF => new Look(violet, night, .42f, 1.2f),
            eDamageTextType.ENEMY_DAMAGE_ZERO => new Look(new Color(.8f, .82f, .9f), night, .4f, 1.1f),
            _ => new Look(white, night, .48f, 1.35f),
        };
    }

    /// <param name="Size">Of a letter, in world units.</param>
    /// <param name="Pop">How much larger it is for a blink.</param>
    sealed record Look(Color Face, Color Edge, float Size, float Pop)
    {
        public bool HasMark { get; init; }
        public bool IsFloating { get; init; }
        public float Leap { get; init; } = 3.7f;
        public float Spread { get; init; } = 2.2f;
    }
}
