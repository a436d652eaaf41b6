using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>A pin at the edge of the screen that points to an off-screen unit.</summary>
public sealed class UnitNavitationUI : Component
{
    /// <summary>Fractions of the screen: how far outside the unit must be, and how far inside the pin stays.</summary>
    public const float outPadding = .03f, inPadding = .05f;

    // Set by the template.
    SceneObject trNavPin = null!, trRotator = null!;

    /// <summary>Null points to the unit of the boss bar.</summary>
    public UnitBase? unit { get; set; }

    UnitBase? Sought => unit ?? (InGameUI.BossBar is { IsOpen: true } bar ? bar.Unit : null);

    public bool CheckIsOutBound() => Sought is { } sought
        && Seen(sought) is { X: < -outPadding or > 1 + outPadding } or { Y: < -outPadding or > 1 + outPadding };

    public void UpdateNavigation()
    {
        bool isShown = InGameUI.IsFighting && Sought is { Death: false } && CheckIsOutBound();
        trNavPin.SetActive(isShown);
        if (!isShown) return;

        var place = Vector2.Clamp(Seen(Sought!), new Vector2(inPadding), new Vector2(1 - inPadding));
        trNavPin.WorldPosition = new Vector3(place * Rendering.ViewSize, 0);
        trRotator.Angles = new Vector3(0, 0, Utils.GetAngleFromTwoPositionXY(new Vector3(.5f, .5f, 0), new Vector3(place, 0)));
    }

    protected override void LateUpdate() => UpdateNavigation();

    /// <summary>A boss that charges past the hero is drawn near him, while its position leaves the screen.</summary>
    static Vector2 Seen(UnitBase unit) => CameraManager.MainCam.ToViewport(unit is Enemy enemy ? enemy.SeenPosition : unit.Position).AsVector2();
}
