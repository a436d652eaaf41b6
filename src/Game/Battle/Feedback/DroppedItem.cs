/*
 * Carries one icon from its start to its goal and then gives it back to the pool. The controller
 * calls Begin and then Init, in that order, because Init and the trails depend on the drop type
 * that Begin stores. Init starts either a pair of tweens or a steering loop, and both end in
 * Arrive, which leads to DestroyItem. Positions are in the units of DropOverlay, and a new flight
 * or the arrival begins a new run of the shared lifetime.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>A pooled item icon that flies to its counter, on real time.</summary>
public sealed class DroppedItem : Component
{
    const string ItemTween = "DroppedItem";
    /// <summary>
    /// Guide gives up after _duration seconds. LongestStep is below the goal circle's width of 2 *
    /// .68 = 1.36, so a slow frame can't leap straight across it.
    /// </summary>
    const float _duration = 4, _goalDistThres = .68f, Pace = 30, LongestStep = 1, RestTime = 1, Bounce = 1.25f;

    /// <summary>Battle loot is smaller, because dozens of icons would hide the fight.</summary>
    const float IconSize = .36f, LootSize = .23f;

    /// <summary>Loot flies over the battle's overlay, and under cut-ins, pages, menus and popups.</summary>
    const int LootOrder = 13;

    readonly Restartable flights = new();
    /// <summary>
    /// Trails stay attached when the icon returns to the pool, so each type is built once per icon.
    /// </summary>
    readonly List<DroppedItemTrail> listTrail = [];
    Callbacks? onDestory;
    Action? arrive;
    SceneObject? bouncing;
    eDroppedItemType dropType;
    Vector2 _goalPos;

    /// <summary>Raised on arrival, then cleared.</summary>
    public Callbacks OnDestoryItem { get => onDestory ??= new Callbacks(); set => onDestory = value; }

    public Sprite RendererIcon { get; private set; } = null!;

    /// <summary>
    /// The X and Y tweens share this id, so one Kill stops both.
    /// </summary>
    TweenId Flight => new(ItemTween, Id);

    internal static SceneObject Make(string name)
    {
        var made = new SceneObject(name);
        // The picture sits on a child so that it can be hidden while the root stays active for the
        // trail and the rest time.
        var icon = new SceneObject("Icon", made).Add<Sprite>();
        icon.Layer = Rendering.ScreenLayer;
        icon.UnitSize = 1 / 64f;
        made.Add<DroppedItem>().RendererIcon = icon;
        return made;
    }

    /// <param name="bouncing">The object to bounce on arrival; null for none.</param>
    internal void Begin(eDroppedItemType dropType, SceneObject? bouncing)
    {
        this.dropType = dropType;
        this.bouncing = bouncing;
        // Icons that start in a popup must be drawn above it.
        RendererIcon.Layer = dropType == eDroppedItemType.UI && PopupManager.AllStackCount > 0 ? Rendering.TopLayer : Rendering.ScreenLayer;
        RendererIcon.Object.Scale = new Vector3(dropType == eDroppedItemType.UI ? IconSize : LootSize);
        (RendererIcon.SortingLayer, RendererIcon.Order) = dropType == eDroppedItemType.UI ? (1, 0) : (0, LootOrder);
        // Drops callbacks left by an earlier flight that never arrived.
        onDestory = null;
    }

    public void Init(Vector2 startPos, Vector2 goalPos, eDroppedMotionType motionType, eDroppedTrailType trailType)
    {
        // Battle loot is invisible while a page covers the fight.
        bool isSeen = dropType == eDroppedItemType.UI || PowerSaveSystem.SelectedTab is eTabMenuType.NONE or eTabMenuType.GROWTH;
        // Only the picture and trail are left out; the flight still runs, so arrival and its
        // callbacks still happen.
        RendererIcon.Object.SetActive(isSeen);
        Tweens.Kill(Flight);
        var run = flights.Begin(this);
        _goalPos = goalPos;
        Object.Position = new Vector3(startPos, 0);
        if (motionType == eDroppedMotionType.GUIDE) _ = Guide(run, startPos);
        else Floating(startPos);
        // A reused icon may still have another type's trail switched on.
        foreach (var (_, trail) in listTrail) trail.SetActive(false);
        if (isSeen && trailType != eDroppedTrailType.NONE) TrailOf(trailType).SetActive(true);
    }

    /// <summary>
    /// Ends the flight, wherever the icon is. The picture vanishes at once, but the object stays
    /// for RestTime so that particles already emitted can fade.
    /// </summary>
    public async GameTask DestroyItem()
    {
        var run = flights.Begin(this);
        Tweens.Kill(Flight);
        RendererIcon.Object.SetActive(false);
        foreach (var (_, trail) in listTrail)
            if (trail.IsActive) trail.Get<Effect>()?.StopEmitting();
        DroppedItemController.Forget(this);
        SoundManager.PlaySFX(dropType == eDroppedItemType.UI ? SFX.sfx_drop_item_get_ui : SFX.sfx_drop_item_get);
        if (bouncing is { } goal && goal != null) Utils.TweenBounceObject(goal, Bounce);
        onDestory?.Raise();
        onDestory = null;
        // Despawns only if the wait completes under this run.
        if (await run.RealSeconds(RestTime)) UIFxManager.Despawn(Object);
    }

    protected override void Disabled()
    {
        Tweens.Kill(Flight);
        // Also covers an icon disabled in flight. After a normal arrival it is already off the
        // list, and removing it again does nothing.
        DroppedItemController.Forget(this);
    }

    /// <summary>Scatters in a random direction, then accelerates to the goal.</summary>
    void Floating(Vector2 start)
    {
        // The angle is in radians on purpose, so any direction is possible.
        var aside = Utils.Rotate2D(Direction(start, _goalPos), Dice.Looks.Next(-90f, 90f)) * Dice.Looks.Next(-3f, 3f);
        // X turns back after .35 to .45 s and Y after .4 s, which varies the curve. Both sequences
        // still last 1 s in total, so the callback on Y alone marks the end of both.
        float turn = Dice.Looks.Next(.35f, .45f);
        Tweens.Sequence()
            .Append(Tweens.Number(Object, start.X, start.X + aside.X, turn, SetX).Ease(Ease.OutSine))
            .Append(Tweens.Number(Object, start.X + aside.X, _goalPos.X, 1 - turn, SetX).Ease(Ease.InBack)).Tween.Id(Flight).RealTime();
        Tweens.Sequence()
            .Append(Tweens.Number(Object, start.Y, start.Y + aside.Y, .4f, SetY).Ease(Ease.OutCirc))
            .Append(Tweens.Number(Object, start.Y + aside.Y, _goalPos.Y, .6f, SetY).Ease(Ease.InExpo)).Tween.Id(Flight).RealTime()
                .OnDone(arrive ??= Arrive);
    }

    /// <summary>Starts at an angle and steers toward the goal, more strongly as it gets closer.</summary>
    async GameTask Guide(Lifetime run, Vector2 start)
    {
        float full = Vector2.Distance(start, _goalPos), left = _duration, side = Dice.Looks.Next(2) == 0 ? 1 : -1;
        var way = Utils.Rotate2D(Direction(start, _goalPos), Dice.Looks.Next(10, 30) * side * MathF.PI / 180);
        Object.Angles = new Vector3(0, 0, Dice.Looks.Next(20, 60) * side);
        do
        {
            var here = new Vector2(Object.Position.X, Object.Position.Y);
            float distance = Vector2.Distance(here, _goalPos);
            left -= Time.RealDelta;
            // Tested before the division below, so full can't be 0 there: a start on the goal
            // arrives at once.
            if (distance <= _goalDistThres || left <= 0)
            {
                Arrive();
                return;
            }
            // 0 at the starting distance or beyond, rising toward 1 at the goal. Halfway, pull is
            // .5, so the new heading is .25 goal direction and .75 old heading. Normalizing the
            // mix keeps the speed independent of the blend.
            float pull = 1 - MathF.Min(distance / full, 1);
            way = Direction(Vector2.Zero, Direction(here, _goalPos) * (pull * pull) + way * (1 - pull * pull));
            // At 60 frames per second a step is 30 / 60 = .5 units; a frame of .1 s would give 3
            // and is cut to 1.
            Object.Position += new Vector3(way * MathF.Min(Pace * Time.RealDelta, LongestStep), 0);
        }
        while (await run.EndOfFrame());
    }

    void Arrive()
    {
        // An icon that was switched off has already been forgotten in Disabled, so it gets no
        // sound or bounce.
        if (Object.IsActive) _ = DestroyItem();
    }

    SceneObject TrailOf(eDroppedTrailType type)
    {
        foreach (var known in listTrail)
            if (known.Type == type) return known.GoTrail;

        var trail = Loop.Current.Effects.Make($"Trail_{type}");
        listTrail.Add(new DroppedItemTrail(type, trail));
        trail.SetParent(Object, keepsWorldTransform: false);
        // Set once, when the trail is built, and kept for later flights. Real time matches the
        // icon's own movement.
        foreach (var part in trail.GetAllBelow<Effect>(includeInactive: true))
        {
            (part.Layer, part.SortsByDepth, part.UsesRealTime) = (Rendering.ScreenLayer, false, true);
            // One below the loot icon's own order.
            if (dropType == eDroppedItemType.INGAME) part.Order = LootOrder - 1;
        }
        return trail;
    }

    /// <summary>
    /// Each setter keeps the other axis, so the two tweens can run on one position without
    /// overwriting each other.
    /// </summary>
    static void SetX(SceneObject icon, float x) => icon.Position = icon.Position with { X = x };
    static void SetY(SceneObject icon, float y) => icon.Position = icon.Position with { Y = y };

    /// <summary>
    /// Normalizing a zero vector would give NaN, so points that nearly coincide yield zero.
    /// </summary>
    static Vector2 Direction(Vector2 from, Vector2 to) => Vector2.Distance(from, to) < .00001f ? Vector2.Zero : Vector2.Normalize(to - from);

    readonly record struct DroppedItemTrail(eDroppedTrailType Type, SceneObject GoTrail);
}
