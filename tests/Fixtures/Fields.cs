/*
 * Moves a place to the nearest point between the inner faces of a field's four walls, on X and Z
 * only; Y stays as it is.
 */
using Thornvale.Game.Battle.Places;

namespace Thornvale.Game.Tests.Battle;

public static class Fields
{
    /// <summary>The nearest point between the walls.</summary>
    public static Vector3 Inside(this BGModel field, Vector3 place) => new(
        Math.Clamp(place.X, field.boundaryCollLeft.Bounds.Max.X, field.boundaryCollRight.Bounds.Min.X), place.Y,
        Math.Clamp(place.Z, field.boundaryCollDown.Bounds.Max.Z, field.boundaryCollUp.Bounds.Min.Z));
}
