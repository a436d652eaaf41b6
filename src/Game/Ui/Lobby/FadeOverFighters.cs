using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Tutorial;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Makes each child translucent while it covers the hero or a boss. It still takes clicks, and is opaque under the mouse.</summary>
public sealed class FadeOverFighters : Component
{
    const float FadedAlpha = .35f, AlphaPerSecond = 4;

    /// <summary>The share of a figure's width that counts; the rest is mostly tail and weapon.</summary>
    const float BodyShare = .7f;

    readonly List<Area> fighters = [];

    protected override void LateUpdate()
    {
        FindFighters();
        var hovered = Loop.Current.Touches.Hovered;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (!child.IsActive) continue;
            bool isHovered = ReferenceEquals(child, hovered) || ReferenceEquals(child, hovered?.Parent);
            float goal = !isHovered && CoversFighter(child.Rect!.InWorld) ? FadedAlpha : 1;
            var group = child.GetOrAdd<Group>();
            float step = AlphaPerSecond * Time.RealDelta;
            group.Alpha += Math.Clamp(goal - group.Alpha, -step, step);
        }
    }

    void FindFighters()
    {
        fighters.Clear();
        if (TutorialManager.IsPlaying) return;
        if (InGameManager.Hero is { Death: false } hero) fighters.Add(AreaInView(hero));
        foreach (var unit in UnitSpawner.ListAlivedEnemy)
            if (unit.UnitType == eUnitType.BOSS) fighters.Add(AreaInView(unit));
    }

    static Area AreaInView(UnitBase unit)
    {
        if (unit.Anim?.Get<Figure>() is not { Object.IsActive: true } figure) return Area.None;
        var camera = CameraManager.MainCam;
        var feet = camera.ToView(figure.Object.WorldPosition);
        // Figures face the camera, so one scale holds for both axes.
        var size = UnitTemplates.SizeOf(figure) * (camera.ToView(figure.Object.WorldPosition + Vector3.UnitX).X - feet.X);
        float half = size.X * BodyShare / 2;
        return new Area(feet - new Vector2(half, 0), feet + new Vector2(half, size.Y));
    }

    bool CoversFighter(Area area)
    {
        foreach (var fighter in fighters)
            if (fighter.Overlaps(area)) return true;
        return false;
    }
}
