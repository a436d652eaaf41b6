using JetBrains.Annotations;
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
        if (tr.Get<Collider>() is not { IsEnabled: true } || IsFree(tr, step))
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
        figure.SetInitSkin(InternedText.Of(costume < 10 ? "0" : "", costume), tail);
        var weapons = PDManager.Data.Weapon.ListEquippedItem;
        for (int i = 0; i < weapons.Count; i++)
        {
            if (weapons[i] is not { } weapon || weapon.WeaponType != type) continue;
            figure.WearBelow(InternedText.Of("Grade/", weapon.SpecItem.rarity));
            return;
        }
    }

    /// <param name="index">The costume index; "00" is the default outfit. Parts without a skin for it keep their default look.</param>
    public static void SetInitSkin(this Puppet figure, string index, string tail)
    {
        Span<string> skins = [InternedText.Of("01/01-", index), InternedText.Of("02/02-", index), InternedText.Of("03/03-", index), InternedText.Of("Tail/", tail)];
        int count = 0;
        foreach (string skin in skins)
            if (figure.Data.HasSkin(skin)) skins[count++] = skin;
        figure.Wear(skins[..count]);
    }

    /// <summary>Replaces all current skins.</summary>
    public static void SetSkin(this Puppet figure, string name) => figure.Wear([name]);

    /// <param name="skin">The parts of a combined skin.</param>
    public static void SetSkin(this Puppet figure, IEnumerable<string> skin) => figure.Wear(skin.ToArray());

    [PublicAPI] public static void ResetAllAnimatorTriggers(this Animator animator) => animator.ResetTriggers();

    static bool IsFree(SceneObject tr, Vector3 step) => !Utils.IsRayBlocked(tr.WorldPosition + RayHeight, step, BattleLayers.Wall);
}
