/*
 * Checks how minutes away become a reward, and what Grant then pays and records. The constructor
 * sets up a player on real data; each test builds an OfflineReward for 90 minutes, compares its
 * amounts, grants it and reads the player's totals.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Systems;

public sealed class OfflineRewardTests : GameTest
{
    const int Gold = (int)eCurrencyType.GOLD, Elixir = (int)eCurrencyType.ELIXIR_KIRIN;

    readonly PlayerData player;

    public OfflineRewardTests() => player = TestPlayer.NewOnRealData();

    /// <summary>
    /// Grant pays 1 + mult shares: 1800 gold for 0, and 3 × 1800 = 5400 for 2.
    /// </summary>
    [Theory, InlineData(0, 1800, 360, 1800), InlineData(2, 5400, 1080, 5400)]
    public void Minutes_count_twice_and_elixirs_twice_again(int mult, long gold, long elixirs, long exp)
    {
        var row = SpecCall.GetCurrOfflineReward(eGameTheme.NORMAL);
        (row.item1_id, row.item1_count_per_min, row.item2_id, row.item2_count_per_min, row.exp) = (Gold, 10, Elixir, 1, 10);
        var reward = new OfflineReward(90, eGameTheme.NORMAL);
        // Gold is 90 × 10 × 2 = 1800 and elixirs 90 × 1 × 2 = 180, but experience is still 90 × 10
        // = 900; Grant doubles the last two.
        Assert.Equal([1800, 180, 900], [.. reward.Items.Select(static item => item.Amount), reward.Exp]);

        reward.Grant(mult);
        Assert.Equal((gold, elixirs, exp), (ItemSystem.GetAmount(Gold), ItemSystem.GetAmount(Elixir), player.Level.AccExp));
        Assert.Equal(TimeManager.Seconds, player.Profile.LastConnectTimeSecond);
    }

    [Fact]
    public void Dream_pays_one_thing_for_the_plain_minutes_and_keeps_its_own_time()
    {
        var reward = new OfflineReward(90, eGameTheme.DREAM);
        Assert.Equal(90L * SpecCall.GetCurrOfflineReward(eGameTheme.DREAM).item1_count_per_min, reward.Items.Single().Amount);

        reward.Grant(0);
        // The normal time stays 0.
        Assert.Equal((0, 0, true), (reward.Exp, player.Profile.LastConnectTimeSecond, player.Profile.LastDreamConnectTimeSecond > 0));
    }
}
