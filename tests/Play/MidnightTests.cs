/*
 * Sends a claim just before midnight over a line slowed by five seconds, so that its answer comes
 * on the next day, then claims again once the daily reset is through. Claims maps a name to the
 * way of claiming, ClaimNames hands those names to the theory, and a rise in Earned shows that a
 * payment has arrived.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Play.Tests.Tutorials;

namespace Thornvale.Play.Tests;

/// <summary>A claim that is in flight at midnight counts for the old day, so both days pay once.</summary>
public sealed class MidnightTests : PlayTest
{
    static readonly Dictionary<string, Action> Claims = new()
    {
        ["quest"] = static () =>
        {
            // Needs a quest that pays hard currency, because Earned counts nothing else.
            var quest = PDManager.Data.Quest.GetQuestByCategory(eQuestCategory.DAILY).First(static quest => Utils.CheckHardCurrency(quest.Spec!.normal_reward_id));
            quest.SetCount(quest.MaxValue);
            _ = QuestSystem.RewardQuestNormal(quest, true);
        },
        ["attendance"] = static () => PopupManager.Show<PopupAttendance>()!.OnClickClaim(),
    };

    public static TheoryData<string> ClaimNames => [.. Claims.Keys];

    [Theory, MemberData(nameof(ClaimNames))]
    public void Both_days_pay(string name)
    {
        using var slow = new SlowLine(Machine.Address);
        Run(slow.Address, game =>
        {
            game.Enter();
            game.Play(3);
            TimeManager.SetMultTimeScale(0); // so that the fight earns nothing meanwhile
            // Moves to two seconds before midnight: at 10:00:00 it passes 13:59:58. The second
            // played next leaves about one for sending the claim.
            Machine.Clock.Pass(TimeSpan.FromDays(1) - TimeSpan.FromSeconds(2) - Machine.Clock.GetUtcNow().TimeOfDay);
            game.Play(1);
            long day = TimeManager.NowDays, earned = Earned;

            slow.Delay(game, seconds: 5);
            Claims[name]();
            game.Until(() => Earned > earned, "the old day's reward");
            // Guards the test itself: an answer before midnight would prove nothing.
            Assert.True(TimeManager.NowDays > day, "The reward came before midnight.");

            // Seconds divided by 86,400 give the day's number, comparable with NowDays.
            game.Until(() => PDManager.Data.Profile.LastDailyQuestResetTimeSecond / 86_400 > day, "the new day");
            game.Play(10);
            earned = Earned;
            Claims[name]();
            game.Until(() => Earned > earned, "the new day's reward");
        });
    }

    static long Earned => PDManager.Data.Currency.GetAmount(eCurrencyType.GEM) + PDManager.Data.Currency.GetAmount(eCurrencyType.FREE_COIN);
}
