using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Staging;

/// <summary>
/// Keeps the hero and his boss, or the wagon that he guards, in the part of the view that the interface leaves free, by shifting and
/// widening the picture of the camera on this object. The camera itself stays where its follower puts it.
/// </summary>
public sealed class FightFraming : Component
{
    const float WindowMargin = 36;

    static readonly Limits
        AboveTabs = new(
            Floor: 400, Margin: InGameUI.ColumnWidth, RestingLift: -40, HighestLift: 120,
            UsualZoom: 1, LeastZoom: .68f, LeastZoomAtEntrance: .6f, MostZoom: 1),
        AbovePage = new(
            Floor: 905, Margin: InGameUI.ColumnWidth, RestingLift: -40, HighestLift: 600,
            UsualZoom: 1, LeastZoom: .42f, LeastZoomAtEntrance: .42f, MostZoom: 1),
        AbovePageWithBoss = AbovePage with { Floor = 884 },
        // Fights without a tab bar have the whole window, and are shown from nearer.
        InWindow = new(
            Floor: 270, Margin: WindowMargin, RestingLift: -130, HighestLift: 0,
            UsualZoom: 1.3f, LeastZoom: .68f, LeastZoomAtEntrance: .6f, MostZoom: 1.35f);

    /// <summary>Bosses rear up and raise their arms by about this share of their height.</summary>
    const float Headroom = 1.2f;

    /// <summary>The share of a figure's width that counts as covered; the rest is mostly tail and weapon.</summary>
    const float BodyShare = .7f;

    /// <summary>How far to his sides the hero's pets float, in world units.</summary>
    const float PetReach = 3;

    const float ZoomInCharge = .68f, LiftTime = .14f, ZoomTime = .5f;

    /// <summary>The picture follows at once whoever leaves it, and otherwise comes to rest slowly, or each dash would shake it.</summary>
    const float PanTime = .14f, PanTimeAtEntrance = .08f, RestTime = .4f;

    static readonly float HalfView = MathF.Tan(float.DegreesToRadians(CameraManager.FieldOfView / 2));

    SmoothDamp panGlide, liftGlide, zoomGlide;
    float zoom = 1;

    /// <summary>False while the camera follows a walk.</summary>
    static bool IsFighting => InGameManager.Battle is { State: not eBattleState.READY };

    static bool HasWholeWindow => !IsStory && !LobbyUI.HasTabs;

    /// <summary>A story directs the camera itself.</summary>
    static bool IsStory => InGameManager.Battle is { IsStory: true };

    /// <summary>What a standing unit covers of the view; empty while it is hidden.</summary>
    public static Area AreaOf(UnitBase unit) => AreaOf(unit.Anim);

    /// <inheritdoc cref="AreaOf(UnitBase)"/>
    public static Area AreaOf(UnitAnim? anim)
    {
        if (anim is not { Object.IsActive: true } || anim.Get<Figure>()?.Object.Parent is not { } stand) return Area.None;
        var whole = WholeAreaOf(anim);
        float feet = CameraManager.MainCam.ToView(stand.WorldPosition).X, half = whole.Size.X * BodyShare / 2;
        return new Area(feet - half, whole.Min.Y, feet + half, whole.Max.Y);
    }

    /// <summary>What a pet covers of the view.</summary>
    public static Area AreaOf(PetBase pet) => AreaOf(pet.figurePet, pet.trPet.WorldPosition, isFlipped: false);

    protected override void Update()
    {
        var camera = Get<Camera>()!;
        var frame = FindFrame(camera);
        float seconds = Time.RealDelta;
        // Two who are wider apart than the free part stand equally near its edges.
        float pan = frame.LeastPan > frame.MostPan ? frame.Pan : Math.Clamp(frame.Pan, frame.LeastPan, frame.MostPan);
        bool isOut = camera.Shift.X < frame.LeastPan || camera.Shift.X > frame.MostPan;
        pan = panGlide.Next(camera.Shift.X, pan, isOut ? frame.IsEntrance ? PanTimeAtEntrance : PanTime : RestTime, seconds);
        camera.Shift = new Vector2(pan, liftGlide.Next(camera.Shift.Y, frame.Lift, LiftTime, seconds));
        zoom = zoomGlide.Next(zoom, frame.Zoom, frame.Zoom < zoom ? PanTime : ZoomTime, seconds);
        camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(HalfView / zoom));
        if (float.IsInfinity(frame.LeastPan)) return;
        // A dash is faster than the glides.
        var own = WithPets(InGameManager.Hero!);
        camera.Shift += new Vector2(
            Into(0, WindowMargin - own.Min.X, Rendering.ViewSize.X - WindowMargin - own.Max.X), MathF.Max(frame.Floor - own.Min.Y, 0));
    }

    Frame FindFrame(Camera camera)
    {
        bool hasPage = !LobbyUI.IsTabClosed;
        var boss = IsStory ? null : BossSpacer.Opponent;
        bool isEntrance = boss is { BossSequencePending: true };
        if (!hasPage && !isEntrance && !IsFighting && boss is { Death: false }) boss = null;
        UnitBase? partner = IsFighting && InGameManager.Battle is IEscort { Carriage: { } carriage } ? carriage : boss;
        var limits = HasWholeWindow ? InWindow : !hasPage ? AboveTabs : boss is null ? AbovePage : AbovePageWithBoss;
        if (InGameManager.Hero is not { } hero || !hasPage && partner is null)
            return new Frame(0, float.NegativeInfinity, float.PositiveInfinity, limits.RestingLift, 0, limits.UsualZoom, isEntrance);

        var free = FromMiddle(new Area(limits.Margin, limits.Floor, Rendering.ViewSize.X - limits.Margin, InGameUI.Ceiling));
        var own = Unframed(WithPets(hero));
        if (boss is { IsForceMoving: true })
        {
            // It charges past him on both sides.
            float middle = -own.Center.X * ZoomInCharge;
            return Around(own, ZoomInCharge, middle) with { LeastPan = middle, MostPan = middle };
        }
        if (partner is not null)
        {
            var both = own.Union(Unframed(WholeAreaOf(partner.Anim)));
            var room = free.Size / (both.Size * new Vector2(1, Headroom));
            float least = isEntrance ? limits.LeastZoomAtEntrance : limits.LeastZoom;
            // The lift is limited, so feet far below the middle need a wider picture.
            float aboveFloor = both.Min.Y < 0 ? (free.Min.Y - limits.HighestLift) / both.Min.Y : float.PositiveInfinity;
            float fit = Math.Clamp(MathF.Min(MathF.Min(room.X, room.Y), aboveFloor), least, limits.MostZoom);
            // At last only their bodies fit. Who has got too far away even for that is left out.
            if (room.X >= least * BodyShare) return Around(both, fit, -both.Center.X * fit);
        }
        return Around(own, partner is null ? limits.UsualZoom : 1, 0);

        Area Unframed(in Area seen)
        {
            var area = FromMiddle(seen);
            return new Area((area.Min - camera.Shift) / zoom, (area.Max - camera.Shift) / zoom);
        }

        Frame Around(in Area shown, float zoom, float pan) => new(
            pan, free.Min.X - shown.Min.X * zoom, free.Max.X - shown.Max.X * zoom,
            Into(limits.RestingLift, free.Min.Y - shown.Min.Y * zoom, limits.HighestLift), hasPage ? 0 : limits.Floor, zoom, isEntrance);
    }

    /// <summary>With tail and weapon, also while the figure is hidden.</summary>
    static Area WholeAreaOf(UnitAnim? anim) =>
        anim?.Get<Figure>() is { Object.Parent: { } stand } figure ? AreaOf(figure, stand.WorldPosition, anim.Flip) : Area.None;

    static Area AreaOf(Figure figure, Vector3 place, bool isFlipped)
    {
        var feet = CameraManager.MainCam.ToView(place);
        // Figures face the camera, so one scale holds for both axes.
        float scale = ScaleAt(place) * figure.Object.Parent!.Scale.X;
        var frame = UnitTemplates.FrameOf(figure);
        var (left, right) = isFlipped ? (-frame.Max.X, -frame.Min.X) : (frame.Min.X, frame.Max.X);
        return new Area(feet + new Vector2(left, 0) * scale, feet + new Vector2(right, frame.Max.Y) * scale);
    }

    static Area WithPets(Hero hero)
    {
        var own = WholeAreaOf(hero.Anim);
        if (hero.Module<HeroPetModule>() is not { trPetRoot.Children.Count: > 0 }) return own;
        float x = CameraManager.MainCam.ToView(hero.Position).X, reach = PetReach * ScaleAt(hero.Position);
        return own.Union(new Area(x - reach, own.Min.Y, x + reach, own.Max.Y));
    }

    /// <summary>What a world unit measures in the view.</summary>
    static float ScaleAt(Vector3 place) => CameraManager.MainCam.ToView(place + Vector3.UnitX).X - CameraManager.MainCam.ToView(place).X;

    static Area FromMiddle(in Area seen) => new(seen.Min - Rendering.ViewSize / 2, seen.Max - Rendering.ViewSize / 2);

    /// <summary>The nearest value within the limits; the upper one counts if they cross.</summary>
    static float Into(float value, float least, float most) => MathF.Min(MathF.Max(value, least), most);

    /// <summary>What the interface leaves free of the view, and how far the picture may change to show the fighters there.</summary>
    /// <param name="Floor">The lowest place for feet, in view units from the bottom: above the guide bar, an open page or the skills.</param>
    /// <param name="Margin">What is covered on each side.</param>
    /// <param name="RestingLift">Otherwise the picture rests a little low, which shows more of the scenery below the HUD's top.</param>
    readonly record struct Limits(
        float Floor, float Margin, float RestingLift, float HighestLift,
        float UsualZoom, float LeastZoom, float LeastZoomAtEntrance, float MostZoom);

    /// <param name="Pan">The shift to the right that centres the fighters.</param>
    /// <param name="LeastPan">From here to <paramref name="MostPan"/> they are in the free part of the view.</param>
    /// <param name="Floor">The hero's feet are never seen lower. Above a page it is 0, because he glides up with the page.</param>
    readonly record struct Frame(float Pan, float LeastPan, float MostPan, float Lift, float Floor, float Zoom, bool IsEntrance);
}
