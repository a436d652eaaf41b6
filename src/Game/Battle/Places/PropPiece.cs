namespace Thornvale.Game.Battle.Places;

/// <summary>A prop of a background, such as a tree, or its shadow or pool of light.</summary>
public sealed class PropPiece : PlacePiece
{
    float reach; // in world units; 0 before it is first drawn

    protected override void Draw(DrawList list, Camera camera)
    {
        ref readonly var world = ref Object.World;
        // PERF: most props are out of sight. Drawing them too whenever everything is drawn keeps their pictures loaded.
        if (!Place.Seen.Has(world.M41) || reach > 0 && !Loop.Current.Rendering.IsWhole && list.IsBeside(world.Translation, reach)) return;
        reach = Picture.Size.Length() * UnitSize * new Vector3(world.M11, world.M12, world.M13).Length();
        list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * Facing.Turn(world, camera), PaintOf(1));
    }
}
