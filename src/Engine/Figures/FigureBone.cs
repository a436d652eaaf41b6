using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Figures;

/// <summary>Binds a child object of a figure to a bone or anchor.</summary>
public sealed class FigureBone : Component
{
    Figure? figure;

    public string Bone { get; set; } = "";

    /// <summary>The object drives the bone (or the figure's aim) instead of following it.</summary>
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
