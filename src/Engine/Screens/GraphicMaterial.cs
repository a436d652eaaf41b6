namespace Thornvale.Engine.Screens;

/// <summary>How a UI element is shaded. The default draws its own colours.</summary>
/// <param name="Grey">From 0 for full colour to 1 for greyscale.</param>
public readonly record struct GraphicMaterial(float Grey)
{
    public static GraphicMaterial Greyscale => new(1);
}
