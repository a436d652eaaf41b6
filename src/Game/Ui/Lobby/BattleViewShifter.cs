using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>
/// While a page is open, shifts the picture of the camera on this object up so that the hero stands just above the page. In a boss fight
/// it also zooms out until both fit between the page and the boss's bar.
/// </summary>
public sealed class BattleViewShifter : Component
{
    /// <summary>Where the lowest feet go, in view units from the bottom.</summary>
    const float AbovePage = 905, AbovePageWithBoss = 884;

    /// <summary>Without a page the picture rests a little low, which shows more of the scenery below the HUD's top.</summary>
    const float RestingLift = -40;

    /// <summary>Bosses rear up and raise their arms by about this share of their height.</summary>
    const float Headroom = 1.2f;

    const float HighestLift = 600, MinZoom = .42f, GlideTime = .14f, ZoomTime = .3f;

    static readonly float HalfView = MathF.Tan(float.DegreesToRadians(CameraManager.FieldOfView / 2));

    SmoothDamp liftGlide, zoomGlide;
    float zoom = 1;

    protected override void Update()
    {
        var camera = Get<Camera>()!;
        float lift = RestingLift, goalZoom = 1;
        if (!LobbyUI.IsTabClosed && InGameManager.Hero is { } hero)
        {
            float feet = FeetOf(hero), line = AbovePage;
            if (InGameUI.BossBar is { IsOpen: true, Unit: { } boss } bar && boss != null)
            {
                (feet, line) = (MathF.Min(feet, FeetOf(boss)), AbovePageWithBoss);
                float height = MathF.Max(HeadOf(hero) - feet, Headroom * (HeadOf(boss) - feet));
                goalZoom = Math.Clamp(zoom * (bar.LowerEdge - line) / height, MinZoom, 1);
            }
            lift = Math.Clamp(camera.Lift + line - feet, 0, HighestLift);
        }
        camera.Lift = liftGlide.Next(camera.Lift, lift, GlideTime, Time.RealDelta);
        zoom = zoomGlide.Next(zoom, goalZoom, ZoomTime, Time.RealDelta);
        camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(HalfView / zoom));

        float FeetOf(UnitBase unit) => camera.ToView(unit.Position with { Y = 0 }).Y;
        float HeadOf(UnitBase unit) => camera.ToView(unit.DialogueAnchor!.WorldPosition).Y;
    }
}
