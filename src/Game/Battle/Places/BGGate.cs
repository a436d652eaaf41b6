namespace Thornvale.Game.Battle.Places;

/// <summary>A row of props across the field that hides the seam between two places and leaves the hero's lane open.</summary>
public sealed class BGGate : Component
{
    static readonly (bool IsTall, float X, float Z, float Size)[] Row =
    [
        (true, .4f, 18, .95f), (true, 2.4f, 14, .85f), (false, .6f, 11.5f, .8f), (true, 1, 8.5f, .7f), (false, 2.6f, 6.4f, .7f),
        (false, .8f, 4, .6f), (false, 1.2f, -5.5f, .55f), (false, 2.4f, -8, .7f), (false, .6f, -10.5f, .8f), (false, 2, -13.5f, .9f),
    ];

    readonly Sprite[] sprites = new Sprite[Row.Length];

    /// <summary>Uses the gate pictures of the background that begins here.</summary>
    public void Show(PlaceLayout place)
    {
        for (int i = 0; i < Row.Length; i++)
            sprites[i].Picture = place.Gate is { } gate ? place.PictureOf(Row[i].IsTall ? gate.Tall : gate.Low) : null;
    }

    protected override void Created()
    {
        for (int i = 0; i < Row.Length; i++)
        {
            var (_, x, z, size) = Row[i];
            var sprite = new SceneObject("Prop", Object) { Position = new Vector3(x, 0, z), Scale = new Vector3(size) }.Add<Sprite>();
            (sprite.UnitSize, sprite.FacesCamera, sprite.Order) = (BGTemplates.UnitSize, true, Facing.OrderOf(z));
            sprites[i] = sprite;
        }
    }
}
