namespace Thornvale.Game.Battle.Places;

/// <summary>Something that stands in the place: a tree, a bush, with its shadow and its light.</summary>
public sealed class PropPiece : PlacePiece
{

    protected override void Draw(DrawList list, Camera camera)
    {
        if (!Place.Seen.Has(Object.WorldPosition.X)) return;
        list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * Facing.Turn(Object.World, camera), PaintOf(1));
    }
}
