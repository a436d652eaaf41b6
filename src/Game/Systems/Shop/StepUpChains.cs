namespace Thornvale.Game.Systems.Shop;

/// <summary>The products of each step-up chain.</summary>
public static class StepUpChains
{
    static readonly Dictionary<eStepUpPackageType, (eProductID First, eProductID Last)> Ranges = new()
    {
        [eStepUpPackageType.WEAPON] = (eProductID.qvex_step_up_weapon_step_01, eProductID.qvex_step_up_weapon_step_7),
        [eStepUpPackageType.PET] = (eProductID.qvex_step_up_pet_step_1, eProductID.qvex_step_up_pet_step_5),
        [eStepUpPackageType.JEWEL] = (eProductID.qvex_step_up_jewel_step_1, eProductID.qvex_step_up_jewel_step_5),
        [eStepUpPackageType.COSTUME_TICKET] = (eProductID.qvex_step_up_costume_ticket_step_1, eProductID.qvex_step_up_costume_ticket_step_5),
    };

    /// <returns>The chain and the step, counted from 1; null for any other product.</returns>
    public static (eStepUpPackageType Type, int Step)? Find(string productId)
    {
        if (!Enum.TryParse(productId, out eProductID product)) return null;
        foreach (var (type, (first, last)) in Ranges)
            if (product >= first && product <= last) return (type, product - first + 1);
        return null;
    }

    /// <summary>The weapons among which the player chooses at a step of the weapon chain; empty for a step without a choice.</summary>
    /// <param name="stepIndex">Counted from 0.</param>
    public static List<SpecItem> WeaponsAt(int stepIndex)
    {
        var grade = stepIndex switch { 0 => (4, 1), 2 => (4, 3), 4 => (5, 1), 6 => (5, 2), _ => (0, 0) };
        return [.. SpecCall.GetAllItemByType(eItemMainType.WEAPON).Where(weapon => (weapon.rarity, weapon.sub_rarity) == grade)];
    }
}
