using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.World;

/// <summary>Extensions for moving objects and skinning figures.</summary>
public static class ExtensionClass
{
    /// <summary>Wall rays start this far above the ground.</summary>
    static readonly Vector3 RayHeight = Vector3.UnitY;

    /// <summary>Moves for one frame. An object with an enabled body stops at walls or slides along them; any other passes through.</summary>
    /// <param name="velocity">In units a second.</param>
    /// <returns>False if a wall was in the way.</returns>
    public static bool CustomMove(this SceneObject tr, Vector3 velocity)
    {
        var step = velocity * Time.Delta;
        if (tr.Get<Body>() is not { IsEnabled: true } || IsFree(tr, step))
        {
            tr.Position += step;
            return true;
        }
        Vector3 along = new(step.X, 0, 0), across = new(0, 0, step.Z);
        if (IsFree(tr, along)) tr.Position += along;
        else if (IsFree(tr, across)) tr.Position += across;
        return false;
    }

    /// <summary>Applies the costume equipped for this weapon type, and colours the weapon by the equipped item's grade.</summary>
    /// <param name="tail">The tail skin, or empty.</param>
    public static void SetCurHeroCostumeSkin(this Puppet figure, string tail, eWeaponType type)
    {
        int costume = type != eWeaponType.NONE && PDManager.Data.Costume.DicEquippedItem.GetValueOrDefault(type) is { } worn ? worn.SpecCostume.spine_idx : 0;
        figure.SetInitSkin(costume.ToString("00"), tail);
        if (PDManager.Data.Weapon.ListEquippedItem.FirstOrDefault(item => item?.WeaponType == type) is { } weapon)
            figure.Wear([$"Grade/{weapon.SpecItem.rarity}", .. figure.Worn]);
    }

    /// <param name="index">The costume index; "00" is the default outfit. Parts without a skin for it keep their default look.</param>
    public static void SetInitSkin(this Puppet figure, string index, string tail)
    {
        string[] wanted = [$"01/01-{index}", $"02/02-{index}", $"03/03-{index}", "Tail/" + tail];
        figure.Wear([.. wanted.Where(skin => figure.Data.Skins.Contains(skin))]);
    }

    /// <summary>Replaces all current skins.</summary>
    public static void SetSkin(this Puppet figure, string name) => figure.Wear([name]);

    /// <param name="skin">The parts of a combined skin.</param>
    public static void SetSkin(this Puppet figure, IEnumerable<string> skin) => figure.Wear([.. skin]);

    public static void ResetAllAnimatorTriggers(this Animator animator) => animator.ResetTriggers();

    static bool IsFree(SceneObject tr, Vector3 step) => !Utils.IsRayBlocked(tr.WorldPosition + RayHeight, step, BattleLayers.Wall);
}
