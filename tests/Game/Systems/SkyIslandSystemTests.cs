/*
 * Checks timed systems against a clock that moves only when a test says so. Most tests build a
 * small player, put the clock forward, call the system's check and compare what was stored, paid
 * and left on the timer. Meditation covers training, points and the board; dispatches cover
 * rounds, gift boxes and the choice of costumes. The clover test instead raises the one-second
 * tick by hand. The constructor puts the clock into the loop before a test body runs, so timers
 * begin from the same moment.
 */
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Tests.Net;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Systems;

/// <summary>The systems that run on timers: meditation, dispatches and clover buffs.</summary>
public class SkyIslandSystemTests : GameTest
{
    readonly TestClock clock = new("2024-06-12 12:00:00");

    public SkyIslandSystemTests() => Loop.Clock = clock;

    [Fact]
    public void A_node_is_trained_by_waiting()
    {
        // The trait has to be in place before training begins, since the left time is read from
        // the timer that AddTraining starts. 2880 seconds fit 3600 less 20 percent.
        var player = TestPlayer.New(data => data.SpecTraitTree.Add(new SpecTraitTree { id = 99, group_id = 9, level = 1, cost_point = 0, upgrade_type = eHeroEffect.TRAINING_TIME_REDUCE, upgrade_value = 20 }));
        PDManager.InitSystems();
        player.Trait.AddTrait(SpecCall.GetTraitTree(99)!);
        var node = SpecCall.GetMeditationTree(Meditation)!;

        Assert.True(MeditationSystem.AddTraining(node));
        Assert.False(MeditationSystem.AddTraining(node));
        // The price is in hand, so the refusal below comes from the node being in training
        // already, and a refused call must not take the stones.
        player.Currency.Add(eCurrencyType.MEDITATION_TRAIN_STONE, node.point_cost);
        long stones = player.Currency.GetAmount(eCurrencyType.MEDITATION_TRAIN_STONE);
        Assert.False(MeditationSystem.BeginTraining(node));
        Assert.Equal(stones, player.Currency.GetAmount(eCurrencyType.MEDITATION_TRAIN_STONE));
        Assert.Equal(2880, player.Periodic.GetData(ePeriodicKey.MEDITATION_TRAINING, Meditation)!.LeftTime);

        Assert.True(MeditationSystem.CompleteTraining(node));
        // A node completes once: the second call is refused and its id stands a single time in
        // TrainedIds.
        Assert.False(MeditationSystem.CompleteTraining(node));
        Assert.Equal([Meditation], player.Meditation.TrainedIds);
        Assert.Equal(149, MeditationSystem.GetMeditationPointPerObject());
    }

    /// <summary>
    /// One point comes for each full 600 seconds, up to 10: 2401 seconds hold four, so 3 becomes 7,
    /// while 99 periods stop at 10. The last column tells whether a timer is left after the second
    /// check; a payout leaves none, even at 4 points.
    /// </summary>
    [Theory]
    [InlineData(3, 599, 3, true)]
    [InlineData(3, 600, 4, false)]
    [InlineData(3, 600 * 4 + 1, 7, false)]
    [InlineData(3, 600 * 99, 10, false)]
    [InlineData(10, 0, 10, false)]
    public void Points_come_back_with_time(int held, int seconds, int expected, bool isWaiting)
    {
        var player = TestPlayer.New();
        player.Currency.Reset(eCurrencyType.MEDITATION_MINIGAME_POINT);
        player.Currency.Add(eCurrencyType.MEDITATION_MINIGAME_POINT, held);
        // Called before the clock moves, so that the wait is measured from here; the second call
        // pays for what has passed.
        MeditationSystem.CheckMiniGamePointTimer();
        clock.Pass(seconds);
        MeditationSystem.CheckMiniGamePointTimer();

        Assert.Equal((expected, isWaiting), (player.Currency.GetAmount(eCurrencyType.MEDITATION_MINIGAME_POINT), player.Periodic.HasData(ePeriodicKey.MEDITATION_MINIGAME_POINT, 0)));
    }

    [Fact]
    public void A_level_of_meditation_makes_room_for_more_points()
    {
        var player = TestPlayer.New();
        PDManager.InitSystems();
        // The 20 experience lift the limit to 13, from the 10 at which Points_come_back_with_time
        // stops.
        player.Meditation.AddExp(20);
        Assert.Equal(13, MeditationSystem.GetMeditationMaxCount());
    }

    [Fact]
    public void The_board_is_filled_but_for_its_corners()
    {
        var player = TestPlayer.New();
        // The board has 28 cells, 0 to 27, in four rows of seven. Four corners stay empty and cell
        // 13 is taken here, which leaves 28 - 4 - 1 = 23 to fill; a second call finds no room.
        player.Meditation.AddMiniGameBlock(new MediationMiniGameBlockData(13, 1001));

        Assert.Equal(23, MeditationSystem.FillMiniGameBoard().Count);
        Assert.Empty(MeditationSystem.FillMiniGameBoard());
        Assert.DoesNotContain(player.Meditation.MiniGameBlocks, block => block.Idx is 0 or 6 or 21 or 27);
        Assert.Contains(player.Meditation.MiniGameBlocks, block => block.Id == 2001);
    }

    [Fact]
    public void A_dispatch_counts_its_rounds_and_pays_them_out()
    {
        var player = TestPlayer.New(data =>
        {
            // Dispatch experience and gift points need item rows of their own, because the rewards
            // below are read through Spec.id.
            AddItem(data, (int)ePointType.DISPATCH_EXP, eItemMainType.POINT);
            AddItem(data, (int)ePointType.DISPATCH_GIFT, eItemMainType.POINT);
        });
        var temple = player.Dispatch.DicItems[Temple];
        player.Costume.AddItem(HammerCostume, 2);
        player.Costume.DicItems[HammerCostume].AddBreak(); // 1 + 0.15 for its grade + 0.2 for its break level
        temple.SetCostume(HammerCostume);

        clock.Pass(350);
        DispatchSystem.CheckTimer();
        // Fame is 300 × 1.35 = 405, with the factor worked out above. The round in progress is not
        // paid and keeps its 100 seconds.
        Assert.Equal((405, 30, 1200, 100), (temple.StoredFame, temple.StoredDispatchExp, temple.StoredGiftPoint, temple.Periodic!.LeftTime));

        List<RewardData> rewards = [new((int)ePointType.DISPATCH_EXP, 20)];
        DispatchSystem.CompleteDispatch(temple, rewards);
        // The 20 brought in by the list and the stored 30 become one entry of 50, yet the player's
        // experience rises by the stored 30 alone: the call does not pay what the list already
        // held.
        Assert.Equal(["1009:50", "701:405", "1010:1200"], rewards.Select(reward => $"{reward.Spec.id}:{reward.Amount}"));
        Assert.Equal((405, 30, 1200), (ItemSystem.GetAmount(Fame), player.Dispatch.Exp, player.Dispatch.StoredGiftPoint));
        // Paying out empties the store but does not restart the round, so the same 100 seconds are
        // left.
        Assert.Equal((0, eDispatchState.ING, 100), (temple.StoredFame, temple.State, temple.Periodic!.LeftTime));
    }

    /// <summary>
    /// A box costs 1000 points: 2500 buy two and leave 500. When the call fails, the points stay
    /// whole and no stones arrive.
    /// </summary>
    [Theory]
    [InlineData(200, 500, 7)]
    [InlineData(1005, 2500, 0)]
    public void Gift_points_are_changed_into_boxes(int status, long left, long stones)
    {
        var player = TestPlayer.New();
        player.Dispatch.AddGiftPoint(2500);
        // The outcome and the answer must be queued before the request goes out.
        Servers.Outcomes.Enqueue(Outcome.Status(status));
        Servers.Answer<SummonBoxResponse>(static reply => reply.Items.Add(
        [
            new SummonBoxItem { ItemId = (int)eCurrencyType.SMELT_STONE, ItemCount = 3 }, new SummonBoxItem { ItemId = (int)eCurrencyType.GEM, ItemCount = 9 },
            new SummonBoxItem { ItemId = (int)eCurrencyType.SMELT_STONE, ItemCount = 4 },
        ]));

        _ = DispatchSystem.GiveGiftReward();
        // The task is not awaited; playing half a second gives the request time to finish.
        Play(.5f);

        Assert.Equal((left, stones), (player.Dispatch.StoredGiftPoint, player.Currency.GetAmount(eCurrencyType.SMELT_STONE)));
        // The two stone entries add up to 3 + 4 = 7, while the gems named in the reply are not
        // added to the player's currency.
        Assert.Equal((0, 2), (player.Currency.GetAmount(eCurrencyType.GEM), ((SummonBoxCountRequest)Servers.Calls[0].Request).Count));
    }

    [Fact]
    public void A_costume_goes_for_one_temple_whose_conditions_it_meets()
    {
        var player = TestPlayer.New();
        foreach (int id in new[] { RapierCostume, HammerCostume }) player.Costume.AddItem(id, 1);
        var (temple, later) = (player.Dispatch.DicItems[Temple], player.Dispatch.DicItems[LaterTemple]);

        Assert.Equal(("56101 56201", "56201"), (Eligible(temple), Eligible(later)));
        temple.SetCostume(HammerCostume);
        // A costume at work still counts as eligible for its own temple but is gone from the
        // other's list.
        Assert.Equal(("56101 56201", ""), (Eligible(temple), Eligible(later)));

        static string Eligible(DispatchData temple) => string.Join(' ', DispatchSystem.GetDispatchCostumes(temple).Select(costume => costume.Id));
    }

    [Fact]
    public void The_clover_renews_itself_and_brings_speed()
    {
        var player = TestPlayer.New(data =>
        {
            // The value is in ten-thousandths, so 15,000 makes the scale 1.5 once the buff is
            // active.
            foreach (var row in data.SpecCloverBuff.Where(row => row.buff_type == eCloverBuffType.TIME_SCALE)) row.buff_value = 15_000;
        });
        int time = SpecCall.Option(eOption.CLOVER_BUFF_INIT_TIME);
        CloverBuffSystem.CallAD(eCloverBuffType.GOLD_GAIN_RATE_UP);
        var buff = player.Profile.GetCloverBuff(eCloverBuffType.GOLD_GAIN_RATE_UP);
        var speed = player.Profile.GetCloverBuff(eCloverBuffType.TIME_SCALE);
        Assert.Equal((true, 1, time, 1, 1), (buff.IsActiveBuff, buff.Progress, buff.RemainTime, speed.Progress, TimeManager.CloverTimeScale));

        CloverBuffSystem.Init();
        Assert.All(player.Profile.CloverBuffs, other => Assert.True(other.IsActiveBuff));
        Assert.Equal(1.5f, TimeManager.CloverTimeScale);
        // Init switches on the buffs that were off, and the one already running does not gain
        // progress from it.
        Assert.Equal(1, buff.Progress);

        // One tick stands for one second. The last one brings the time to its end, where the buff
        // starts again with full time and one more step of progress.
        for (int second = 0; second < time; second++) TimeManager.OnTick.Raise();
        Assert.Equal((time, 1, 2), (buff.RemainTime, buff.Level, buff.Progress));
    }
}
