using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Figures;

/// <summary>Ties an object below a figure to one of its bones or named places: it follows, or it leads.</summary>
public sealed class FigureBone : Component
{
    Figure? figure;

    public string Bone { get; set; } = "";

    /// <summary>The bone goes where the object is (or the figure aims there), instead of the object going with the bone.</summary>
    public bool Leads
    {
        get => field;
        set
        {
            if (field && !value) figure?.Steer(Bone, null);
            field = value;
        }
    }

    protected override void Enabled() => figure = Object.GetInParents<Figure>();

    protected override void Disabled()
    {
        if (Leads) figure?.Steer(Bone, null);
    }

    protected override void LateUpdate()
    {
        if (figure is null || Bone.Length == 0) return;
        if (Leads)
        {
            var here = figure.Object.ToLocal(Object.WorldPosition);
            figure.Steer(Bone, new Vector2(here.X, here.Y));
            return;
        }
        Object.WorldPosition = figure.Object.ToWorld(figure.PointOf(Bone));
        Object.Angles = new Vector3(0, 0, -figure.Puppet.TurnOf(Bone));
    }
}
