/*
 * Tests when ContentUnlockSystem opens a content and whom it tells. The tests move the player's
 * progress, by hand or through GoToMission, and then ask CheckUnlocked. Two of them replace the
 * unlock table with a single rule, so no other condition can interfere.
 */
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eContentUnlockKey;

namespace Thornvale.Game.Tests.Systems.Missions;

public sealed class ContentUnlockTests : MissionTest
{
    /// <summary>
    /// The two CLEAR types open at 11 for a value of 10, because progress is the stage or mission
    /// the player stands at: number 10 is cleared once 11 is reached.
    /// </summary>
    [Theory]
    [InlineData(eContentUnlockType.STAGE_REACH, 10)]
    [InlineData(eContentUnlockType.STAGE_CLEAR, 11)]
    [InlineData(eContentUnlockType.QUEST_START, 10)]
    [InlineData(eContentUnlockType.QUEST_CLEAR, 11)]
    [InlineData(eContentUnlockType.PLAYER_LEVEL, 10)]
    [InlineData(eContentUnlockType.TRAIN_MAXHP, 10)]
    [InlineData(eContentUnlockType.TRAIN_CRI_LEVEL, 10)]
    public void A_content_opens_at_its_threshold_and_stays_open(eContentUnlockType type, int opensAt)
    {
        Start(data => data.SpecContentUnlock = [new SpecContentUnlock { id = 1, key = ALBUM, type = type, value = 10 }]);

        // The probes run from left to right and share one player, so the last one finds the
        // content open although progress has dropped to 1.
        Assert.Equal([false, true, true], [IsOpenAt(opensAt - 1), IsOpenAt(opensAt), IsOpenAt(1)]);
        Assert.Equal(["ALBUM"], Player.ContentUnlock.UnlockedIds);

        static bool IsOpenAt(int progress)
        {
            Player.Stage.BestStage = Player.GuideMission.Id = Player.Level.Level = progress;
            foreach (var training in Player.Train.All) training.Level = progress;
            ContentUnlockSystem.CheckCondition(false);
            return ContentUnlockSystem.CheckUnlocked(ALBUM);
        }
    }

    [Fact]
    public void A_new_level_opens_its_content_also_after_the_last_mission()
    {
        Start(static data => data.SpecContentUnlock = [new SpecContentUnlock { id = 1, key = LEVEL_PASS_2, type = eContentUnlockType.PLAYER_LEVEL, value = 2 }]);
        GoToMission(10_000);

        // Nothing calls CheckCondition after this, so gaining the level must itself trigger the
        // check.
        Player.Level.AddExp(Player.Level.CurrLevelData!.exp);

        Assert.True(ContentUnlockSystem.CheckUnlocked(LEVEL_PASS_2));
    }

    [Fact]
    public void What_is_earned_is_announced_and_what_has_no_condition_opens_silently()
    {
        Start();
        List<eContentUnlockKey> announced = [];
        ContentUnlockSystem.OnUnlocked.Add(announced.Add);

        GoToMission(46);

        Assert.Contains(ALBUM, announced);
        Assert.True(ContentUnlockSystem.CheckUnlocked(ALBUM) && ContentUnlockSystem.CheckUnlocked(MAILBOX));
        Assert.DoesNotContain(MAILBOX, announced);
    }
}
