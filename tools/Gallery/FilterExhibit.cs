/*
 * Sets the hero against a shrew and raises one camera filter, chosen by the item, from 0 to 1
 * while pictures are taken.
 */
namespace Thornvale.Gallery;

/// <summary>A camera's filter over a fight, at a third, two thirds and all of its strength.</summary>
public sealed class FilterExhibit : Exhibit
{
    static readonly string[] Names = ["flash", "glass", "noise", "circle"];

    public override IEnumerable<string> Items(ContentFolder content) => Names;

    /// <summary>
    /// The tween is linear and lasts one second, so these times are also roughly the filter's
    /// strengths.
    /// </summary>
    public override IReadOnlyList<float> Moments => [.32f, .65f, .98f];

    public override void Show(Loop loop, ExhibitRequest request)
    {
        var camera = Stage.Show("forest", Vector3.Zero);
        Stage.Stand("hero/rapier", -1, -.5f);
        // The negative x scale mirrors the shrew.
        Stage.Stand("monsters/shrew", 1.5f, -.5f).Object.Scale = new Vector3(-1, 1, 1);
        Tweens.Number(camera.Filters, 0, 1, 1, (filters, value) =>
        {
            switch (request.Item)
            {
                case "flash": filters.WhiteFlash = value; break;
                case "glass": filters.BrokenGlass = value; break;
                case "noise": filters.NoiseBlur = value; break;
                // Serves "circle" and any word that isn't in Names.
                default: filters.Circle = value; break;
            }
        }).Ease(Ease.Linear);
    }
}
