using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>What has been gained, with its picture: it rises and fades.</summary>
public sealed class ItemIconText : Component
{
    const string IconTween = "ItemIconText";
    const float RiseTime = .5f, FadeTime = .15f, HoldTime = .2f;

    // What the template sets.
    public Sprite? sprIcon;
    public WorldText? tmpText;

    public void Init(Vector3 startPos, SpecItem spec, long amount)
    {
        var id = new TweenId(IconTween, Id);
        Tweens.Kill(id);
        Object.WorldPosition = startPos;
        Object.Scale = Vector3.One;
        tmpText?.Set($"+{amount}");
        if (sprIcon is not null) sprIcon.Picture = ResourceManager.GetItemIcon(spec.id);
        SetAlpha(0);
        Tweens.Vector(Object, startPos, startPos + Vector3.UnitY, RiseTime, static (own, place) => own.WorldPosition = place)
            .Ease(Ease.Linear).Id(id);
        Tweens.Sequence()
            .Append(Tweens.Number(this, 0, 1, FadeTime, static (own, alpha) => own.SetAlpha(alpha)))
            .Pause(HoldTime)
            .Append(Tweens.Number(this, 1, 0, FadeTime, static (own, alpha) => own.SetAlpha(alpha)))
            .Call(() => Pools.Of(ePoolType.UI.ToEnumString()).Return(Object)).Tween.Id(id);
    }

    internal static SceneObject Make(string name)
    {
        var made = new SceneObject(name);
        var text = made.Add<ItemIconText>();
        text.sprIcon = new SceneObject("Icon", made) { Position = new Vector3(-.4f, .15f, 0) }.Add<Sprite>();
        text.sprIcon.FacesCamera = true;
        text.tmpText = new SceneObject("Text", made) { Position = new Vector3(.3f, 0, 0) }.Add<WorldText>();
        text.sprIcon.SortingLayer = text.tmpText.SortingLayer = SortingLayers.Texts;
        return made;
    }

    void SetAlpha(float alpha)
    {
        if (tmpText is not null) tmpText.Alpha = alpha;
        if (sprIcon is not null) sprIcon.Paint = new Paint(Color.White.WithAlpha(alpha));
    }
}
