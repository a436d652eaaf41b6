/*
 * Builds and plays a short-lived gain label. Make assembles the object with its icon and text
 * children, which Init relies on; Init then fills in the item and amount and starts the motion. A
 * rise and a fade sequence run side by side, and the end of the sequence hands the object back
 * through UIFxManager.
 */
namespace Thornvale.Game.Battle.Feedback;

/// <summary>An item's icon and a gained amount that rise and fade above all popups. It lives in the <see cref="DropOverlay"/>.</summary>
public sealed class ItemIconText : Component
{
    const string IconTween = "ItemIconText";
    /// <summary>
    /// The fades and the hold add up to the rise: .15 + .2 + .15 = .5. If one of them changes, the
    /// label may vanish before the rise ends or hang still after it.
    /// </summary>
    const float RiseTime = .5f, FadeTime = .15f, HoldTime = .2f, IconSize = .34f;

    public Sprite sprIcon = null!;
    public WorldText tmpText = null!;

    /// <param name="startPos">In view units.</param>
    public void Init(Vector3 startPos, SpecItem spec, long amount)
    {
        var id = new TweenId(IconTween, Id);
        var start = Object.Position = new Vector3(DropOverlay.FromView(new Vector2(startPos.X, startPos.Y)), 0);
        Object.Scale = Vector3.One;
        tmpText.Set($"+{amount}");
        sprIcon.Picture = ResourceManager.GetItemIcon(spec.id);
        // Alpha goes to zero before the first tween step, so the label doesn't flash at full
        // strength.
        SetAlpha(0);
        Tweens.Vector(Object, start, start + Vector3.UnitY, RiseTime, static (own, place) => own.Position = place).Ease(Ease.Linear).Replaces(id);
        Tweens.Sequence()
            .Append(Tweens.Number(this, 0, 1, FadeTime, static (own, alpha) => own.SetAlpha(alpha)))
            .Pause(HoldTime)
            .Append(Tweens.Number(this, 1, 0, FadeTime, static (own, alpha) => own.SetAlpha(alpha)))
            .Call(() => UIFxManager.Despawn(Object)).Tween.RealTime().Id(id);
    }

    internal static SceneObject Make(string name)
    {
        var made = new SceneObject(name);
        var text = made.Add<ItemIconText>();
        text.sprIcon = new SceneObject("Icon", made) { Position = new Vector3(-.36f, .15f, 0), Scale = new Vector3(IconSize) }.Add<Sprite>();
        text.sprIcon.UnitSize = 1 / DropOverlay.Scale;
        text.tmpText = new SceneObject("Text", made) { Position = new Vector3(.3f, 0, 0) }.Add<WorldText>();
        text.sprIcon.Layer = text.tmpText.Layer = Rendering.TopLayer;
        text.sprIcon.SortingLayer = text.tmpText.SortingLayer = 1;
        return made;
    }

    void SetAlpha(float alpha)
    {
        tmpText.Alpha = alpha;
        sprIcon.Paint = new Paint(Color.White.WithAlpha(alpha));
    }
}
