/*
 * Tests the guide missions, a chain in which one mission at a time is current and the next follows
 * when its reward is claimed. StartChain swaps the game's chain for a short one, reports or state
 * changes move the current mission, and Claim takes the reward and refreshes what comes next.
 * Other tests check the real chain against the unlock rules and against a new player's state.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eMissionType;

namespace Thornvale.Game.Tests.Systems.Missions;

public sealed class GuideMissionTests : MissionTest
{
    static PlayerGuideMission Guide => Player.GuideMission;

    [Fact]
    public void Events_count_only_for_their_own_mission_and_a_met_state_counts_at_once()
    {
        StartChain((KILL_MONSTER, 3), (STAGE_CLEAR, 50), (KILL_BOSS, 1));
        Player.Stage.HighestClearStage = 50;

        MissionConditionSystem.ReportMission(KILL_BOSS, 1);
        MissionConditionSystem.ReportMission(KILL_MONSTER, 2);
        MissionConditionSystem.UpdateMission();
        Assert.Equal((2, false), (Guide.Count, Finish(Guide.TryGetReward(false))));

        MissionConditionSystem.ReportMission(KILL_MONSTER, 5);
        Claim();
        // STAGE_CLEAR asks for stage 50 but has a Max of 1, since it is either met or not. Stage
        // 50 was reached earlier, so it is done on arrival.
        Assert.Equal((2, 1, true), (Guide.Id, Guide.Max, Guide.Done));

        Claim();
        // The boss reported at the start was not kept, as the first mission was current then.
        Assert.Equal((3, 0), (Guide.Id, Guide.Count));
    }

    [Fact]
    public void An_unclaimed_mission_is_open_again_when_its_state_is_taken_back()
    {
        StartChain((AUTO_ON, 1));
        foreach (bool isOn in (bool[])[true, false])
        {
            PlayerSettings.AutoBattle.Value = isOn;
            MissionConditionSystem.ReportMission(AUTO_ON, 1);
            // The report says 1 both times, so Done has to follow the setting itself and not a sum
            // of reports.
            Assert.Equal(isOn, Guide.Done);
        }
    }

    [Fact]
    public void Each_claim_is_reported_once_up_to_the_end_of_the_chain()
    {
        StartChain((DAILY_LOGIN, 1), (DAILY_LOGIN, 1));
        Claim();
        Claim();
        Assert.False(Guide.HasGuideMission());
        Assert.Equal([1, 2], Asked<UserGuideMissionRequest>().Select(static request => request.Step));
    }

    [Fact]
    public void No_mission_of_the_game_asks_for_a_content_before_the_chain_has_opened_it()
    {
        Start();
        foreach (var row in SpecCall.GetGuideMissionAll(eGameTheme.NORMAL))
        {
            // Rows whose content has no rule, or one of another type, do not match the pattern.
            // Equal numbers are allowed, because the content opens as that mission starts.
            if (SpecCall.GetContentUnlock(MissionPlaces.ContentOf(row.type)) is { type: eContentUnlockType.QUEST_START } door)
                Assert.True(door.value <= row.level, $"{row} needs {door.key}, which opens with mission {door.value}.");
        }
    }

    [Fact]
    public void No_mission_of_a_new_player_is_done_for_him_but_the_clover_that_lights_itself()
    {
        Start();
        var done = SpecCall.GetGuideMissionAll(eGameTheme.NORMAL)
            .Where(static row => MissionConditionSystem.UpdateMissionCount(row.type, row.value) >= GuideMissionSystem.GetMaxValue(row));
        // The list is compared whole, so a second row that a new player already fulfils would fail
        // the test.
        Assert.Equal([ACTIVATE_CLOVER_BUFF], done.Select(static row => row.type));
    }

    [Fact]
    public void Newbie_quests_open_at_midnight()
    {
        Clock.Set("2030-05-08 23:50:00");
        Start();
        Assert.Equal([1], OpenDays());
        // 600 seconds after 23:50 is exactly midnight, the first moment of the new day.
        Clock.Pass(600);
        ContentResetSystem.ContentReset();
        Assert.Equal([1, 2], OpenDays());

        static IEnumerable<int> OpenDays() =>
            Player.Quest.GetOpenedQuestGyCategory(eQuestCategory.NEWBIE).Select(static quest => quest.Spec!.order).Distinct();
    }

    /// <summary>
    /// Ids and levels count from 1 in the order given, so Guide.Id tells the position in the chain.
    /// </summary>
    void StartChain(params (eMissionType Type, int Value)[] chain)
    {
        Start(data =>
        {
            data.SpecContentUnlock =
                [new SpecContentUnlock { id = 1, key = eContentUnlockKey.ALBUM, type = eContentUnlockType.QUEST_START, value = 3 }];
            data.SpecGuideMission = [.. chain.Select(static (mission, i) => new SpecGuideMission
            {
                id = i + 1, level = i + 1, type = mission.Type, value = mission.Value, reward_item_id = (int)eCurrencyType.GEM, reward_item_count = 1,
            })];
        });
        MissionConditionSystem.UpdateMission();
    }

    void Claim()
    {
        Assert.True(Finish(Guide.TryGetReward(false)));
        // Without this refresh the next mission would not yet show a state that is already met.
        GuideMissionSystem.UpdateMission();
    }
}
