/*
 * Covers small services that share little but the game loop: adverts, the back key, phone
 * notifications, review requests and a few extension methods. Callbacks write into one list, so a
 * test can check both that something ran and in which order. Keys go through Press, which also
 * steps the loop, and longer waits go through Play.
 */
using Thornvale.Engine.Input;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Tests.Data;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Services;

/// <summary>The small services around the game.</summary>
public sealed class ServicesTests : GameTest
{
    readonly List<string> seen = [];

    [Fact]
    public void Gift_is_for_those_who_wait_to_the_end()
    {
        var player = TestPlayer.New();
        AdNetworkManager.ShowRewardAVIAd("test", isEarned => seen.Add($"first {isEarned}"));
        Play(3);
        // The advert is left after three seconds. The three seconds that follow bring the total
        // past the 5.1 that earn the reward below, so an advert that merely went on would be
        // noticed.
        Press(Key.Escape);
        Play(3);
        Assert.Empty(seen);

        AdNetworkManager.ShowRewardAVIAd("test", isEarned => seen.Add($"second {isEarned}"));
        Play(5.1f);
        Assert.Equal(["second True"], seen);
        Assert.Equal(1, player.Profile.TotalAdWatchCount);

        // With a valid purchase the reward comes within the call, without any time played, and the
        // watch count stays at 1 because no advert was seen.
        player.Purchase.AddRecord(eProductID.qvex_pack_ad_free, "receipt").SetValidityType(ePurchaseValidityType.VALID);
        AdNetworkManager.ShowRewardAVIAd("test", isEarned => seen.Add($"free {isEarned}"));
        Assert.Equal("free True", seen[^1]);
        Assert.Equal(1, player.Profile.TotalAdWatchCount);
    }

    [Fact]
    public void Back_key_leaves_the_uppermost_screen_that_is_there()
    {
        SceneObject a = New("a"), b = New("b"), c = New("c");
        foreach (var screen in (SceneObject[])[a, b, c]) InputManager.AddEscapeStack(screen, () => seen.Add(screen.Name));
        // Registering the same screen again lifts it to the top but keeps its first action: the
        // next press gives "a", neither "c" nor "another action".
        InputManager.AddEscapeStack(a, () => seen.Add("another action"));
        Press(Key.Escape);
        // With a destroyed and c inactive, the next press has to pass over both and reach b.
        a.DestroyNow();
        c.SetActive(false);
        Press(Key.Escape);
        // While the network is not fine the back key does nothing, so the third press adds no
        // entry. The step lets the game take notice before the key is pressed.
        NetworkManager.NetworkNotFineCount = 1;
        Step();
        Press(Key.Escape);
        Assert.Equal(["a", "b"], seen);
    }

    [Fact]
    public void Device_tells_of_the_game_only_while_it_is_away()
    {
        TestPlayer.New(static data => data.Set(eOption.OFFLINE_REWARD_MAX_TIME, 12));
        // Each missing point takes 600 seconds, so 3 missing points would announce the full count
        // after 1800. With nothing missing there is no such message. The offline reward comes
        // after 12 hours, which is 43200 seconds.
        long missing = MeditationSystem.GetMeditationMaxCount() - ItemSystem.GetAmount((int)eCurrencyType.MEDITATION_MINIGAME_POINT);
        var phone = new PhoneServices();
        Loop.App.Pause();
        Loop.App.Resume();

        List<string> expected = ["CHANNEL_OfflineReward LocalPush_OfflineRewardPush 43200"];
        if (missing > 0) expected.Add($"CHANNEL_MeditationMiniGamePoint LocalPush_MeditationMiniGamePointPush {missing * 600}");
        Assert.Equal([.. expected, "cancel"], phone.Take());

        LocalNotificationManager.IsLocalPushOn = false;
        Loop.App.Pause();
        Assert.Empty(phone.Calls);
    }

    [Fact]
    public void Each_moment_asks_for_a_review_once()
    {
        TestPlayer.New();
        // A moment reached in the dream theme must not be marked as seen, or it would be used up
        // before it comes in the normal one.
        PDManager.Theme = eGameTheme.DREAM;
        ReviewSystem.CheckKey(eReviewCheckKey.FirstSSS);
        Assert.False(ReviewSystem.GetHaveEverSee(eReviewCheckKey.FirstSSS));

        PDManager.Theme = eGameTheme.NORMAL;
        ReviewSystem.CheckKey(eReviewCheckKey.FirstSSS);
        Assert.True(ReviewSystem.GetHaveEverSee(eReviewCheckKey.FirstSSS));
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, "1st")]
    [InlineData(11, "11th")]
    [InlineData(22, "22nd")]
    [InlineData(113, "113th")]
    [InlineData(-3, "-3rd")]
    public void Ordinals(int number, string expected) => Assert.Equal(expected, number.ToOrdinalNumbers());

    [Fact]
    public void A_shuffle_can_give_every_order_and_nothing_else()
    {
        // One Dice serves all hundred shuffles, so they can differ from each other. Three letters
        // have 3 * 2 * 1 = 6 orders; duplicates are dropped and the rest sorted before comparing.
        var dice = new Dice(1);
        var orders = Enumerable.Range(0, 100).Select(_ => string.Concat("abc".Shuffle(dice))).Distinct().Order();
        Assert.Equal(["abc", "acb", "bac", "bca", "cab", "cba"], orders);
    }

    [Fact]
    public void Blocks_of_stats_add_up()
    {
        // The zero in a tells the three methods apart: Merge drops it and adds 5 + 3,
        // GetDifference keeps a key whose difference is 0, and GetNewValue lists a key that b
        // lacks even though its value is 0.
        Dictionary<eStat, double> a = new() { [eStat.atk_power] = 0, [eStat.max_hp] = 5 }, b = new() { [eStat.max_hp] = 3 };
        Assert.Equal(new Dictionary<eStat, double> { [eStat.max_hp] = 8 }, a.Merge(b));
        Assert.Equal(new Dictionary<eStat, double> { [eStat.max_hp] = 0 }, b.GetDifference(b));
        Assert.Equal([eStat.atk_power], a.GetNewValue(b).Keys);
    }

    /// <summary>
    /// A key press is handled by the next step of the loop, so both belong together.
    /// </summary>
    void Press(Key key)
    {
        Loop.Keys.Press(key);
        Step();
    }
}
