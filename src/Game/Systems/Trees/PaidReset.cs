using Thornvale.Game.Analytics;
using Thornvale.Game.Net;

namespace Thornvale.Game.Systems.Trees;

/// <summary>Returns spent points and scrolls for gems, which the server takes.</summary>
/// <remarks>Each reset returns false if the server refused. Nothing has changed then.</remarks>
public static class PaidReset
{
    public static async GameTask<bool> Traits()
    {
        if (!await NetworkManager.RequestResetStatus(eResetStatus.Trait)) return false;

        var trait = PDManager.Data.Trait;
        ReportPrice(eOption.TRAIT_RESET_GEM_COST, "trait", "trait_reset");
        trait.ResetCount++;
        trait.ResetTrait();
        LogManager.TRAIT_RESET(trait.Point);
        _ = PDManager.SaveImmediately(eUserData.Trait);
        return true;
    }

    public static async GameTask<bool> Mastery(int weaponType)
    {
        if (!await NetworkManager.RequestResetStatus(eResetStatus.Mastery)) return false;

        var mastery = PDManager.Data.Mastery;
        ReportPrice(eOption.MASTERY_RESET_GEM_COST, "Mastery", "Mastery_reset");
        mastery.SoftResetMastery(weaponType);
        mastery.ResetCount++;
        _ = PDManager.SaveImmediately(eUserData.Mastery);
        return true;
    }

    public static async GameTask<bool> Skills()
    {
        if (!await NetworkManager.RequestSkillReset()) return false;

        var player = PDManager.Data;
        ReportPrice(eOption.SKILL_SCROLL_RESET_GEM_AMOUNT, "skill", "skill_reset");
        // Counted first, so that the reset's own save stores the counters too.
        player.Mastery.ResetCount++;
        player.Skill.ResetCount++;
        player.Skill.ResetSkill();
        return true;
    }

    static void ReportPrice(eOption price, string at, string atDetail) => LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, SpecCall.Option(price), at, atDetail);
}
