namespace Thornvale.Gallery;

/// <summary>The scene that is shown until the game itself opens.</summary>
public sealed class SampleExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content) => ["valley"];
    public override IReadOnlyList<float> Moments => [1, 3.5f];
    public override void Show(Loop loop, Wish wish) => new SceneObject("sample").Add<Desktop.Sample.SampleScene>();
}
