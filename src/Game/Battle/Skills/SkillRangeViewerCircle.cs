namespace Thornvale.Game.Battle.Skills;

/// <summary>A circular or sector-shaped warning marker that fills up until the attack lands.</summary>
public sealed class SkillRangeViewerCircle : Component
{
    const float Rest = 2;

    // Parts of the effect, authored for one second and a radius of 1.
    public Effect? psBase, psOut, psCool, psLine1, psLine2;

    /// <param name="scale">The radius.</param>
    /// <param name="angle">The sector's angle in degrees; 360 for a full circle.</param>
    /// <param name="duration">Seconds until the attack lands.</param>
    public void Init(Vector3 centerPos, Vector3 direction, float scale, float angle, float duration)
    {
        Object.Scale = new Vector3(scale);
        Object.WorldPosition = centerPos;
        Object.Angles = new Vector3(0, Utils.GetAngleFromTwoPos(Vector3.Zero, direction), 0);
        bool isSector = angle < 360;
        Vector2? sector = isSector ? new Vector2(-angle / 2, angle / 2) : null;
        Set(psBase, sector, duration);
        Set(psOut, sector, duration);
        Set(psCool, sector, duration);
        SetEdge(psLine1, isSector, angle / 2, duration);
        SetEdge(psLine2, isSector, -angle / 2, duration);
        FXManager.Despawn(Object, duration + Rest);
    }

    static void SetEdge(Effect? edge, bool isShown, float angle, float duration)
    {
        if (edge is null) return;
        edge.Object.SetActive(isShown);
        edge.Object.Angles = new Vector3(0, -angle, 0);
        Set(edge, null, duration);
    }

    static void Set(Effect? part, Vector2? sector, float duration)
    {
        if (part is null) return;
        part.Sector = sector;
        part.Pace = 1 / duration;
        part.Play();
    }
}
