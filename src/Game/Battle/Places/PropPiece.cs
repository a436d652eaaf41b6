namespace Thornvale.Game.Battle.Places;

/// <summary>A prop of a background, such as a tree, or its shadow or pool of light.</summary>
public sealed class PropPiece : PlacePiece
{

    protected override void Draw(DrawList list, Camera camera)
    {
        if (!Place.Seen.Has(Object.WorldPosition.X)) return;
        list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * Facing.Turn(Object.World, camera), PaintOf(1));
    }
}
