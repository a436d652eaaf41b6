/*
 * Plays the passes of the shop: the standing ones for stage, level, summons and hunt, and the
 * season pass with its missions, purchases and gift boxes. Reach or AddPoint brings the progress,
 * Open or a tap leads to the page, and Claim returns what a control paid out. CloseRewards leaves
 * just the pass popup open, which Claim and BuyPass rely on for the next tap. Expected rewards
 * come from the pass steps in the player's data, not from fixed numbers.
 */
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Play.Tests.Shop;

public sealed class PassTests : ShopTest
{
    static PlayerSeasonPass Season => Player.SeasonPass;

    [Theory]
    [InlineData(ePassType.STAGE_CLEAR, "tabStage"), InlineData(ePassType.LEVEL, "tabLevel")]
    [InlineData(ePassType.SUMMON, "tabSummon"), InlineData(ePassType.HUNT, "tabHunt")]
    public void A_pass_is_claimed_singly_and_all_at_once(ePassType type, string tab)
    {
        Dictionary<int, long> claimed = [];
        Play((game, shopper) =>
        {
            var steps = Player.Pass.GetPassList(type, 1);
            // Reaching the third step makes three steps claimable: the first is taken singly, the
            // other two together.
            Reach(type, steps[2].StageOrder);
            Open(game, tab);
            long free = steps[0].Spec!.basic_reward_count, paid = steps[0].Spec!.paid_reward_count;

            // Before the purchase a tap on the paid side must give nothing; the same tap pays
            // after it.
            Assert.Empty(Claim(game, "vipItemView"));
            Assert.Equal(Only(Gem, free), Claim(game, "normalItemView"));
            game.Mouse.Tap("btnBuyPass");
            shopper.Confirm();
            CloseRewards(game);
            Assert.Equal(Only(Gem, paid), Claim(game, "vipItemView"));
            // Both sides of steps two and three are summed under the id of the free reward, so the
            // sum is right only while the paid side gives the same item.
            var rest = steps.Skip(1).Take(2).Select(static step => step.Spec!)
                .AggregateBy(static row => row.basic_reward_id, 0L, static (sum, row) => sum + row.basic_reward_count + row.paid_reward_count);
            Assert.Equal(rest.ToDictionary(), Claim(game, "listGoClaimAll"));
            Assert.Null(game.Mouse.Find("listGoClaimAll"));
            claimed = Bags();
        });
        // A second run shows that the claims were kept: no gains since, and no step left to claim.
        Play((_, _) =>
        {
            Assert.Empty(GainsSince(claimed));
            Assert.Equal(0, Player.Pass.GetPassList(type, 1).CountClaimable());
        });
    }

    [Fact]
    public void Every_group_sells_its_own_pass() => Play((game, shopper) =>
    {
        // Unlocks the content of every pass first, so that the tabs and groups below can be
        // opened.
        foreach (var key in Enum.GetNames<eContentUnlockKey>().Where(static key => key.Contains("_PASS_"))) Player.ContentUnlock.AddUnlocked(key);
        ContentUnlockSystem.CheckCondition(false);
        // The last number is how many groups the tab has: 10 + 10 + 5 makes 25 purchases.
        foreach (var (tab, first, groups) in new[] { ("tabStage", "stage", 10), ("tabLevel", "level", 10), ("tabSummon", "summon", 5) })
        {
            Open(game, tab);
            for (int group = 1; group <= groups; group++)
            {
                game.Mouse.Tap($"tabGroup{group}");
                game.Play(1);
                game.Mouse.Tap("btnBuyPass");
                shopper.Confirm();
                while (PopupManager.StackCount > 1) game.Mouse.Back();
                // The newest purchase stands last and must carry the group's own number, such as
                // qvex_pass_summon_3 for the third summon group.
                Assert.Equal($"qvex_pass_{first}_{group}", Player.Purchase.Purchases[^1].ProductId);
                Assert.Null(game.Mouse.Find("goVipLock"));
            }
            shopper.CloseAll();
        }
    });

    [Fact]
    public void The_hunt_begins_again_each_day() => Play((game, shopper) =>
    {
        for (int day = 0; day < 2; day++)
        {
            // The same first step is reached and claimed on both days, which works only if the
            // day's change clears the claim as well as the points.
            Reach(ePassType.HUNT, Player.Pass.GetPassList(ePassType.HUNT, 1)[0].StageOrder);
            Open(game, "tabHunt");
            Assert.Single(Claim(game, "listGoClaimAll"));
            shopper.CloseAll();
            Pass(game, TimeSpan.FromDays(1));
            Assert.InRange(Player.Pass.ProgressOf(ePassType.HUNT), 0, 100);
        }
    });

    [Fact]
    public void A_season_is_climbed_by_missions_and_purchases_and_the_next_one_starts_afresh() => Play((game, shopper) =>
    {
        game.Mouse.Tap("goSeasonPassBtn");
        game.Mouse.Tap("tabMissions");
        Claim(game, "goReceiveOn");
        // Exactly one daily mission may be claimed by now, and the season's points must equal its
        // reward.
        Assert.Equal(Player.Quest.GetQuestByCategory(eQuestCategory.SEASON_PASS_DAILY).Single(static quest => quest.IsRewardNormalDone).Spec!.normal_reward_count, Season.Exp);

        // Adds the full need of the current level to the mission's points, which is enough to
        // climb it.
        SeasonPassSystem.AddPoint(Season.CurrSeasonPassLevelSepc!.exp);
        game.Mouse.Tap("tabRewards");
        // Kept as a list, because the first step is still used for comparison after the next
        // season has begun.
        var steps = Season.CurSeasonPass.ToList();
        Assert.Equal(Only(Gem, steps[0].Spec!.basic_reward_count), Claim(game, "normalItemView"));
        BuyPass(game, shopper, "goBasicPass");
        Assert.Equal(Only(Gem, steps[0].Spec!.paid_reward_count), Claim(game, "vipItemView"));

        BuyPass(game, shopper, "goBasicMasterPass");
        // The master pass opens all the remaining steps. The costume choice is left out of the
        // sum, since claiming all cannot pick for the player; it is still open on the last step.
        var rest = steps.Skip(1).SelectMany(static step => new[] { step.NormalRewardData, step.VipRewardData }).Where(static reward => reward.Spec.id != PassRules.CostumeChoice)
            .GroupBy(static reward => reward.Spec.id).ToDictionary(static same => same.Key, static same => same.Sum(static reward => reward.Amount));
        Assert.Equal(rest, Claim(game, "goClaimAllBtn"));
        Assert.False(steps[^1].IsVipRewarded);

        int costumes = Player.Costume.DicItems.Values.Count(static costume => costume.Unlocked);
        // With only the choice left, claiming all leads to the costumes: one is picked and
        // confirmed, which adds one costume and leaves no step to claim.
        foreach (string control in (string[])["goClaimAllBtn", "cellCostume", "goSelectOn"]) game.Mouse.Tap(control);
        Assert.Equal((costumes + 1, 0), (Player.Costume.DicItems.Values.Count(static costume => costume.Unlocked), steps.CountClaimable()));
        shopper.CloseAll();

        int season = Season.TargetSeason;
        var schedule = EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_PASS)!.Spec!;
        // Goes exactly to the end of the schedule. The old season and its level still stand there,
        // but its missions are gone; the next season begins within the following day.
        Pass(game, schedule.endDateTimeToUTCDateTime - TimeManager.Now);
        game.Mouse.Tap("goSeasonPassBtn");
        game.Mouse.Tap("tabMissions");
        game.Mouse.Await("goEmptyContent");
        Assert.Equal((season, true), (Season.TargetSeason, Season.IsMaxLevel()));

        Pass(game, TimeSpan.FromDays(1));
        Assert.Equal((season + 1, 0, 0, false), (Season.TargetSeason, Season.Level, Season.Exp, Season.IsVip()));
        game.Mouse.Tap("goSeasonPassBtn");
        Assert.Single(game.Mouse.FindAll(game.Mouse.Await("goReceiveOn")));
        game.Mouse.Tap("tabRewards");
        BuyPass(game, shopper, "goMasterPass");
        Assert.Equal(Only(Gem, steps[0].Spec!.paid_reward_count), Claim(game, "vipItemView"));
    });

    [Fact]
    public void Experience_beyond_the_last_level_fills_gift_boxes() => Play((game, _) =>
    {
        while (!Season.IsMaxLevel()) SeasonPassSystem.AddPoint(Season.CurrSeasonPassLevelSepc!.exp);
        // One point more than a box needs: the box is claimed below, and (0, 1) shows that the odd
        // point is kept.
        SeasonPassSystem.AddPoint(SpecCall.Option(eOption.SEASON_PASS_GIFT_POINT) + 1);
        game.Mouse.Tap("goSeasonPassBtn");
        Claim(game, "goClaimAllBtn");
        game.Mouse.Tap("btnGiftOdds");
        game.Mouse.Await("10.00%");
        game.Mouse.Back();
        Assert.NotEmpty(Claim(game, "goReward"));
        Assert.Equal((0, 1), Season.GetGiftPoint());
        Assert.Null(game.Mouse.Find("goReward"));
    });

    static void Reach(ePassType type, int value)
    {
        // STAGE_CLEAR has no case, so its test needs a player who has already come far enough.
        // HUNT adds to the points there are, while SUMMON overwrites the count.
        switch (type)
        {
            case ePassType.LEVEL: FastForward.GoToLevel(value); break;
            case ePassType.HUNT: Player.Pass.AddHuntPoint(value); break;
            case ePassType.SUMMON: Player.Summon.Find(eSummonType.EQUIPMENT)!.AccSummonCount = value; break;
        }
    }

    static void Open(GameRun game, string tab)
    {
        game.Mouse.Tap("btnMenu");
        game.Mouse.Tap("btnPass");
        game.Mouse.Tap(tab);
        game.Play(1);
    }

    static void BuyPass(GameRun game, Shopper shopper, string button)
    {
        game.Mouse.Tap(button);
        game.Mouse.Tap("btnBuyProduct");
        shopper.Confirm();
        CloseRewards(game);
    }

    static Dictionary<int, long> Claim(GameRun game, string control) => GainsOf(() =>
    {
        game.Play(1);
        // Several steps can show the same control; the one with the greatest Y is taken, which the
        // callers expect to be the first step still open.
        game.Mouse.Tap(game.Mouse.FindAll(game.Mouse.Await(control)).MaxBy(static found => found.WorldPosition.Y)!);
        game.Play(2);
        CloseRewards(game);
    });

    /// <summary>
    /// Back is pressed only while more than one popup is open, so the pass itself is never closed
    /// here. With none open the wait cannot succeed.
    /// </summary>
    static void CloseRewards(GameRun game) => game.Until(() =>
    {
        if (PopupManager.StackCount > 1) game.Mouse.Back();
        return PopupManager.StackCount == 1;
    }, "the pass");
}
