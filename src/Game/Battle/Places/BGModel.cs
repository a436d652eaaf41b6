/*
 * Controls a background that BGTemplates has built: its scrolling strips, walls, sky depth and
 * drawing order. Init must come first, because it makes the strips' tiles and records the wall and
 * sky positions that later calls return to. After that, calls for rolling and camera following are
 * passed on to each BGScroller, while walls, sky and sorting are handled here. The sorting calls
 * work from orders recorded once, so they can be repeated in any sequence.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>
/// A battle background: endlessly repeating strips, four walls, and a sky that recedes during a stage walk. Backgrounds are pooled;
/// <see cref="Init"/> restores their initial state.
/// </summary>
public sealed class BGModel : Component
{
    public static readonly float SKY_IN_POS_Z = 15.9f;

    /// <summary>The sorting offset that draws the incoming background over the outgoing one.</summary>
    const int Apart = 5000;

    const float SkyTime = .5f;
    const string SkyTween = "sky_";

    readonly List<BGScroller> _listBgScroller = [];
    readonly List<BGObjectRenderer> _listChildRenderes = [];
    bool _isInitialized;
    float skyOrigin;
    /// <summary>
    /// Wall positions as first built. They serve both as local positions and as offsets from the
    /// battle root.
    /// </summary>
    Vector3 left, right, up, down;

    // Set by the template.
    public PlaceLayout Layout { get; set; } = null!;
    public SceneObject trColliderRoot { get; set; } = null!;
    public BoxCollider boundaryCollLeft { get; set; } = null!;
    public BoxCollider boundaryCollRight { get; set; } = null!;
    public BoxCollider boundaryCollUp { get; set; } = null!;
    public BoxCollider boundaryCollDown { get; set; } = null!;
    public SceneObject skyRoot { get; set; } = null!;

    /// <summary>The x range in which it is drawn; limited while one background passes into the next.</summary>
    public Stretch Seen { get; private set; } = Stretch.Everywhere;

    /// <summary>
    /// Includes the component's Id, so that moving one background's sky does not stop another's.
    /// </summary>
    TweenId SkyId => new(SkyTween, Id);

    public void Init()
    {
        // Recorded on the first run only; a reused background may have its walls and sky elsewhere
        // by then.
        if (!_isInitialized)
        {
            Object.GetAllBelow(_listBgScroller, includeInactive: true);
            (left, right, up, down) = (boundaryCollLeft.Object.Position, boundaryCollRight.Object.Position, boundaryCollUp.Object.Position,
                boundaryCollDown.Object.Position);
            skyOrigin = skyRoot.Position.Z;
        }
        Seen = Stretch.Everywhere;
        // Makes the tiles on the first run, so it must precede the two sorting steps, which search
        // for visuals below this object.
        foreach (var scroller in _listBgScroller) scroller.Init();
        // Must run before SetSortingOrderOrigin, which on its first call records the orders it
        // finds, with these offsets included.
        foreach (var changer in Object.GetAllBelow<BGOriginSortingOrderChanger>(includeInactive: true)) changer.SetOrder();
        SetSortingOrderOrigin();
        SetColliderOriginPos();
        SetSkyOrigin(false);
        SetColliderActive(false);
        _isInitialized = true;
    }

    /// <summary>Limits drawing to a range of world x.</summary>
    public void SetSeen(float from, float to) => Seen = new Stretch(from, to);

    public float GetMaxTileXSize()
    {
        // Gives 0 before the first Init, when no strips have been collected.
        float widest = 0;
        foreach (var scroller in _listBgScroller) widest = MathF.Max(widest, scroller.TileXSize);
        return widest;
    }

    /// <summary>Activating centres the walls on the battle root.</summary>
    public void SetColliderActive(bool active)
    {
        if (active)
        {
            var middle = InGameManager.BattleRootPos;
            boundaryCollLeft.Object.WorldPosition = middle + left;
            boundaryCollRight.Object.WorldPosition = middle + right;
            boundaryCollUp.Object.WorldPosition = middle + up;
            boundaryCollDown.Object.WorldPosition = middle + down;
        }
        boundaryCollLeft.Object.SetActive(active);
        boundaryCollRight.Object.SetActive(active);
        boundaryCollUp.Object.SetActive(active);
        boundaryCollDown.Object.SetActive(active);
    }

    public void SetColliderOriginPos()
    {
        boundaryCollLeft.Object.Position = left;
        boundaryCollRight.Object.Position = right;
        boundaryCollUp.Object.Position = up;
        boundaryCollDown.Object.Position = down;
    }

    public void SetSideActive(bool isActive)
    {
        foreach (var scroller in _listBgScroller) scroller.SetSideActive(isActive);
    }

    /// <summary>
    /// Needed again after the background was disabled, because each strip stops following then.
    /// </summary>
    public void InitCamFollow()
    {
        foreach (var scroller in _listBgScroller) scroller.InitCamFollow();
    }

    public void StartTileMapRolling()
    {
        foreach (var scroller in _listBgScroller) scroller.StartTileMapRolling();
    }

    public void TileMapRollImmediately()
    {
        foreach (var scroller in _listBgScroller) scroller.CheckTilemapImmediately();
    }

    public void SetSortingOrderHigh() => SetOrders(static renderer => renderer.SetHighOrder());
    public void SetSortingOrderLow() => SetOrders(static renderer => renderer.SetLowOrder());
    public void SetSortingOrderOrigin() => SetOrders(static renderer => renderer.SetOriginOrder());

    public void SetSkyIn() => MoveSky(SKY_IN_POS_Z);

    public void SetSkyOrigin(bool tween)
    {
        if (tween)
        {
            MoveSky(skyOrigin);
            return;
        }
        // A running tween would otherwise move the sky away again after it is put back.
        Tweens.Kill(SkyId);
        skyRoot.Position = skyRoot.Position with { Z = skyOrigin };
    }

    /// <summary>Moves the side walls to the edges of the view.</summary>
    [PublicAPI]
    public void SetColliderCamFit(float padding)
    {
        var hero = InGameManager.Hero!.Position;
        float from = CameraManager.EdgeOfView(hero, -1), to = CameraManager.EdgeOfView(hero, 1);
        // The inner face ends up beyond the view by the padding: with the edge at -10, a wall 16
        // wide and padding 1, the centre is at -19 and the face at -11.
        SetX(boundaryCollLeft, from - boundaryCollLeft.Size.X / 2 - padding);
        SetX(boundaryCollRight, to + boundaryCollRight.Size.X / 2 + padding);

        static void SetX(BoxCollider wall, float x) => wall.Object.WorldPosition = wall.Object.WorldPosition with { X = x };
    }

    /// <summary>The width and depth between the walls.</summary>
    public Vector2 GetBoundaryXZSize() => new(
        boundaryCollRight.Bounds.Min.X - boundaryCollLeft.Bounds.Max.X, boundaryCollUp.Bounds.Min.Z - boundaryCollDown.Bounds.Max.Z);

    /// <summary>
    /// Starts from the current depth, so a move that is reversed halfway continues without a jump.
    /// </summary>
    void MoveSky(float z)
    {
        Tweens.Number(skyRoot, skyRoot.Position.Z, z, SkyTime, static (sky, depth) => sky.Position = sky.Position with { Z = depth })
            .Replaces(SkyId);
    }

    void SetOrders(Action<BGObjectRenderer> set)
    {
        // Collected once and kept, so visuals added later are not shifted. The recorded order is
        // the base for each change: 3 becomes 5003 or -4997, and never adds up.
        if (_listChildRenderes.Count == 0)
        {
            foreach (var visual in Object.GetAllBelow<Visual>(includeInactive: true))
                // Props keep their order, because they are sorted with the units.
                if (visual.SortingLayer < SortingLayers.Shadow) _listChildRenderes.Add(new BGObjectRenderer(visual, visual.Order));
        }
        foreach (var renderer in _listChildRenderes) set(renderer);
    }

    readonly record struct BGObjectRenderer(Visual Visual, int OriginSortingOrder)
    {
        public void SetHighOrder() => Visual.Order = OriginSortingOrder + Apart;

        public void SetLowOrder() => Visual.Order = OriginSortingOrder - Apart;

        public void SetOriginOrder() => Visual.Order = OriginSortingOrder;
    }
}
