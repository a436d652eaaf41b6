using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>A pooled floating number over a unit that was hit or healed.</summary>
public sealed class DamageText : Component
{
    const float LifeTime = 2, ShownTime = .7f, FadeTime = .12f, PopTime = .08f, Leap = 1.5f, Fall = 3.6f;

    /// <summary>As factors on the font size.</summary>
    const float LetterWidth = .66f, LineHeight = 1.15f;

    const float ShoutSeconds = .5f;

    const float ShoutSlant = 7;

    /// <summary>The height of the HUD's bars and the stage's title, in view units. An open page moves the fight up to them.</summary>
    const float TitleRoom = 250;

    /// <summary>From the feet of the boss that shouts, towards the viewer.</summary>
    static readonly Vector3 BelowBoss = new(0, 0, -3);

    static readonly Look Shout = new(new Color(1, .88f, .4f), new Color(.2f, .06f, .24f), .46f, 1.3f);

    eDamageTextType _type;
    WorldText txtMesh = null!;
    Look look = null!, defaultLook = null!;
    float time;

    /// <summary>Raised after the text has returned to its pool.</summary>
    public Callbacks OnDestoryItem { get; set; } = new();

    public Vector3 Origin { get; private set; }

    public bool IsShown => Object.IsActive && time < Duration;

    /// <summary>True for the text of a forced kill.</summary>
    public bool IsShout => ReferenceEquals(look, Shout);

    /// <summary>It tells of a hit on a monster, not of the hero's wounds.</summary>
    public bool IsOnMonster => _type is not (eDamageTextType.ENEMY_NORMAL or eDamageTextType.ENEMY_CRITICAL or eDamageTextType.ENEMY_DAMAGE_ZERO
        or eDamageTextType.HEAL);

    float Duration => IsShout ? ShoutSeconds : ShownTime;

    /// <summary>The size of the text, in world units.</summary>
    public Vector2 Room => new Vector2((txtMesh.Length + (look.HasMark ? 2 : 0)) * LetterWidth, LineHeight) * look.Size;

    public static SceneObject Make(string name, eDamageTextType type)
    {
        var made = new SceneObject(name);
        var text = made.Add<WorldText>();
        text.SortingLayer = SortingLayers.Texts;
        var damage = made.Add<DamageText>();
        damage.txtMesh = text;
        damage.look = damage.defaultLook = LookOf(type);
        return made;
    }

    public void Init(eDamageTextType type, double value, bool isForceKill, Vector3 startPos)
    {
        _type = type;
        look = isForceKill ? Shout : defaultLook;
        var pictures = Loop.Current.Rendering.Pictures;
        (txtMesh.Face, txtMesh.EdgeColor) = (look.Face, look.Edge);
        txtMesh.Mark = look.HasMark ? pictures.Get("effects/burst") : null;
        Object.Angles = new Vector3(0, 0, isForceKill ? ShoutSlant : 0);
        if (isForceKill) txtMesh.Set("INFINITE");
        else
        {
            int sign = type == eDamageTextType.HEAL ? 1 : 0;
            txtMesh.Letters[0] = '+';
            txtMesh.SetLength(sign + Utils.WriteAlphabetText(value, txtMesh.Letters[sign..]));
        }
        time = 0;
        Origin = startPos;
        Animate();
        _ = WaitDestroy();
    }

    /// <summary>Shows the text of a kill as the shout of the boss that sweeps the field. He shouts once, and not while he speaks.</summary>
    public void ShoutBy(Boss boss)
    {
        txtMesh.Face = boss.ShoutColor;
        Origin = boss.SeenPosition + BelowBoss;
        if (boss.TryShout()) Animate();
        else GiveWay();
    }

    /// <summary>Offsets the whole path of the text.</summary>
    public void Shift(Vector3 by)
    {
        Origin += by;
        Animate();
    }

    /// <summary>Hides the text early.</summary>
    public void GiveWay()
    {
        time = Duration;
        Animate();
    }

    public async GameTask WaitDestroy()
    {
        if (await Lifetime.Seconds(LifeTime)) DestoryItem();
    }

    public void DestoryItem()
    {
        DamageTextController.PoolOf(_type).Return(Object);
        OnDestoryItem.Raise();
    }

    protected override void Update()
    {
        // A shout would hang in the slow motion of an entrance.
        time += IsShout ? Time.RealDelta : Time.Delta;
        Animate();
        // The camera moves as the boss enters.
        if (IsShout) DamageTextLayout.TryKeepInView(this);
    }

    /// <summary>Pops in oversized, follows a small arc and shrinks away.</summary>
    void Animate()
    {
        float pop = MathF.Min(time / PopTime, 1);
        float size = pop < 1
            ? float.Lerp(.5f, look.Pop, MathF.Sin(pop * MathF.PI / 2))
            : float.Lerp(look.Pop, 1, MathF.Min((time - PopTime) / .1f, 1));
        float left = Math.Clamp((Duration - time) / FadeTime, 0, 1);
        txtMesh.Size = look.Size * size * left;
        float way = MathF.Min(time, Duration);
        Object.WorldPosition = Origin + new Vector3(0, IsShout ? way : Leap * way - Fall / 2 * way * way, 0);
        txtMesh.Alpha = left > 0 && !IsInWayOfPage() ? 1 : 0;
    }

    /// <summary>Over the title that an open page leaves, or, for a shout, half behind that page.</summary>
    bool IsInWayOfPage() => !LobbyUI.IsTabClosed
        && (IsShout || CameraManager.MainCam.ToView(Object.WorldPosition).Y > Rendering.ViewSize.Y - TitleRoom);

    static Look LookOf(eDamageTextType type)
    {
        Color white = new(1, 1, 1), yellow = new(1, .86f, .28f), orange = new(1, .6f, .16f), red = new(1, .36f, .3f),
            green = new(.55f, .95f, .36f);
        Color night = new(.07f, .08f, .24f), ember = new(.45f, .08f, .05f), ice = new(.6f, .9f, 1), violet = new(.85f, .7f, 1);
        return type switch
        {
            eDamageTextType.HERO_CRITICAL => new Look(yellow, ember, .6f, 1.5f) { HasMark = true },
            eDamageTextType.HERO_DOUBLE_CRITICAL => new Look(orange, ember, .7f, 1.6f) { HasMark = true },
            eDamageTextType.HERO_SKILL => new Look(yellow, night, .52f, 1.35f),
            eDamageTextType.HEAL => new Look(green, night, .5f, 1.2f),
            eDamageTextType.ENEMY_NORMAL => new Look(red, night, .38f, 1.25f),
            eDamageTextType.ENEMY_CRITICAL => new Look(red, night, .52f, 1.5f),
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
            _ => new Look(white, night, .46f, 1.3f),
        };
    }

    /// <param name="Size">The font size, in world units.</param>
    /// <param name="Pop">The peak scale of the pop-in.</param>
    sealed record Look(Color Face, Color Edge, float Size, float Pop)
    {
        public bool HasMark { get; init; }
    }
}
