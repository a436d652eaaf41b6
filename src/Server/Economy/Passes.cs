/*
 * Finds the step row by pass, group and level, records a claim for it, and only then credits the
 * wallet. The batch overload runs the single one for each entry in turn. PeriodOf supplies the
 * number that lets a step be claimed again on a later day or in a later event.
 */
using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Pays the free and paid rewards of pass steps. The hunt pass resets daily, event passes with each event.</summary>
sealed class Passes(Content content, Wallet wallet, Claims claims, Events events, PlayerCalendar days)
{
    public void Claim(int uid, int pass, int group, int level, SPRType which)
    {
        var step = content.Tables.SpecPass.Rows(static row => row.pass_id, pass).FirstOrDefault(row => row.group_id == group && row.level == level);
        if (step is null || which is not (SPRType.Basic or SPRType.Paid)) throw new Refusal(GameErrorCodes.InvalidSituation);

        // The flag is added to ten times the step id, so both rewards of a step are claimed
        // separately. A repeated claim returns without an error.
        if (!claims.Once(uid, Claimed.PassStep, step.id * 10 + (int)which, PeriodOf(uid, step.pass_type))) return;

        if (which == SPRType.Basic) wallet.Add(uid, step.basic_reward_id, step.basic_reward_count);
        else wallet.Add(uid, step.paid_reward_id, step.paid_reward_count);
    }

    public void Claim(int uid, IEnumerable<PassInfos> steps)
    {
        foreach (var step in steps) Claim(uid, step.PassId, step.GroupId, step.Level, step.Flag);
    }

    int PeriodOf(int uid, ePassType type) => type switch
    {
        ePassType.HUNT => days.DayOf(uid),
        ePassType.SEASON => events.PeriodOf(eGameEventType.SEASON_PASS),
        ePassType.EVENT_SUMMER => events.PeriodOf(eGameEventType.SEASON_EVENT_SUMMER),
        ePassType.DREAM => events.PeriodOf(eGameEventType.DREAM),
        _ => 0,
    };
}
