using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.World;

/// <summary>What the whole game asks of objects and figures.</summary>
public static class ExtensionClass
{
    /// <summary>Where a ray looks for walls: over all that lies on the ground.</summary>
    static readonly Vector3 Knee = Vector3.UnitY;

    /// <summary>
    /// Moves for one frame. A body stops at walls, or slides along them; without an enabled one it goes through.
    /// </summary>
    /// <param name="velocity">In units a second.</param>
    /// <returns>False when something was in the way.</returns>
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

    /// <summary>Puts on the costume that the hero wears with this weapon, and colours the weapon by the equipped item's grade.</summary>
    /// <param name="tail">The skin of his tail, or nothing.</param>
    public static void SetCurHeroCostumeSkin(this Puppet figure, string tail, eWeaponType type)
    {
        int costume = type != eWeaponType.NONE && PDManager.Data.Costume.DicEquippedItem.GetValueOrDefault(type) is { } worn ? worn.SpecCostume.spine_idx : 0;
        figure.SetInitSkin(costume.ToString("00"), tail);
        if (PDManager.Data.Weapon.ListEquippedItem.FirstOrDefault(item => item?.WeaponType == type) is { } weapon)
            figure.Wear([$"Grade/{weapon.SpecItem.rarity}", .. figure.Worn]);
    }

    /// <param name="index">Of the costume, "00" for plain clothes. What the figure has no skin for, it wears as it is drawn.</param>
    public static void SetInitSkin(this Puppet figure, string index, string tail)
    {
        string[] wanted = [$"01/01-{index}", $"02/02-{index}", $"03/03-{index}", "Tail/" + tail];
        figure.Wear([.. wanted.Where(skin => figure.Data.Skins.Contains(skin))]);
    }

    /// <summary>Takes off all other skins.</summary>
    public static void SetSkin(this Puppet figure, string name) => figure.Wear([name]);

    /// <param name="skin">The parts of a combined skin.</param>
    public static void SetSkin(this Puppet figure, IEnumerable<string> skin) => figure.Wear([.. skin]);

    public static void ResetAllAnimatorTriggers(this Animator animator) => animator.ResetTriggers();

    static bool IsFree(SceneObject tr, Vector3 step) => !Utils.IsRayBlocked(tr.WorldPosition + Knee, step, BattleLayers.Wall);
}
