/*
 * Draws the bar as three layers on one plane turned by the camera: a dark track, a fill in the
 * colour of the unit's side and a pale shine over the upper part of the fill.
 */
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Units;

/// <summary>Draws the health bar over a unit. It is hidden at full health.</summary>
public sealed class HealthBarVisual : Visual
{
    const float Wide = 1.05f, High = .13f, Rim = .035f;

    static readonly Color Track = new(.07f, .08f, .24f, .85f), Foe = new(.93f, .3f, .3f), Friend = new(.45f, .86f, .32f),
        Shine = new(1, 1, 1, .25f);

    HPBar? bar;

    public bool IsFriendly { get; set; }

    public HealthBarVisual() => SortingLayer = SortingLayers.Texts - 1;

    protected override void Draw(DrawList list, Camera camera)
    {
        bar ??= Get<HPBar>();
        // The pattern also fails without an HPBar and at a share of 0, so an empty bar is not
        // drawn either.
        if (bar is not { Shown: > 0 and < 1 and var share }) return;
        var place = Facing.Turn(Object.World, camera);
        Vector2 half = new(Wide / 2, High / 2), rim = new(Rim);
        list.Fill(place, new Area(-half - rim, half + rim), new Paint(Track));
        // The left edge stays fixed: a share of .25 ends the fill at -.525 + .2625 = -.2625.
        var end = half with { X = -half.X + Wide * share };
        list.Fill(place, new Area(-half, end), new Paint(IsFriendly ? Friend : Foe));
        list.Fill(place, new Area(-half.X, half.Y * .1f, end.X, half.Y), new Paint(Shine));
    }
}
