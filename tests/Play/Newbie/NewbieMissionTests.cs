/*
 * Plays the newbie quests through two runs on one machine, the first earning and claiming, the
 * second checking what was kept. Missions are reported to MissionConditionSystem or met by real
 * upgrades, a ProgressPlayer claims them, and the red dots show what is still claimable. The gem
 * balance expected at the end is worked out early and carried in a local to the second run.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;
using Thornvale.Play.Tests.Summons;

namespace Thornvale.Play.Tests.Newbie;

public sealed class NewbieMissionTests : SummonTest
{
    [Fact]
    public void A_day_and_its_milestone_are_claimed_once_and_the_next_day_unlocks_at_midnight()
    {
        long gems = 0;
        Run(game =>
        {
            game.Enter();
            Time.Scale = 0;
            var player = new ProgressPlayer(game);
            FastForward.GoToStage(61);
            MissionConditionSystem.ReportMission(eMissionType.SUMMON_EQUIP, 50);
            player.OpenNewbieMissions();
            Assert.True(HasBadge("1"));
            Assert.False(HasBadge("2"));
            // Fixed before anything is claimed: two rounds of two claims at 50 gems each and 100
            // for the milestone, so 300 above the present balance.
            gems = Held(eCurrencyType.GEM) + 4 * 50 + 100;
            Assert.Equal(2, player.ClaimAll());

            MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 5);
            Set(Gold, 1_000_000);
            var attack = Player.Train.All.First();
            while (attack.Level < 80) Assert.True(attack.TryUpgrade());
            MissionConditionSystem.UpdateMission();
            Assert.Equal(2, player.ClaimAll());
            Assert.Equal(("4/28", false, true), (Texts("txtProgressCount").Single(), HasBadge("1"), HasBadge("PROGRESS")));
            const string milestone = "listCellProgress/goCanClear";
            game.Mouse.Tap(milestone);
            // Taps the remembered place again, so a milestone that paid twice would break the
            // balance below.
            game.Mouse.Tap(game.Mouse.Places[milestone]);
            game.Play(1);
            Assert.Equal((gems, false), (Held(eCurrencyType.GEM), HasBadge("PROGRESS")));

            game.Mouse.Tap("tabGroup/2");
            Assert.Equal(4, game.Mouse.FindAll("goNotYet").Count());
            // The page stays open over midnight and has to unlock the day by itself.
            Machine.Clock.Pass(TimeSpan.FromDays(1));
            game.Mouse.Await("goReceiveOn");
            game.Play(2);
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal((4, gems), (Player.Quest.NewbieQuests.Count(static quest => quest.IsRewardNormalDone), Held(eCurrencyType.GEM)));
        });

        static bool HasBadge(string path) => RedDotManager.GetRedDot($"HUD/NEWBIE_QUEST/{path}")!.value;
    }
}
