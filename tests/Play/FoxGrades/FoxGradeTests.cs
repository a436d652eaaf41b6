/*
 * Checks that missions raise the fox grade, that a grade's reward is paid once, and that this
 * outlasts a restart. The first test carries the expected gems from its first run into the second,
 * which must find the same gems, experience and claimed ids. The second test destroys a profile
 * popup and claims through a newly opened one.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Profile;
using Thornvale.Play.Tests.Summons;

namespace Thornvale.Play.Tests.FoxGrades;

public sealed class FoxGradeTests : SummonTest
{
    [Fact]
    public void Missions_raise_the_grade_whose_rewards_are_paid_once()
    {
        long gems = 0;
        Run(game =>
        {
            game.Enter();
            var player = new ProgressPlayer(game);
            // Leaves the player 5 short of grade 2, which begins at 60, so the claim on that grade
            // is refused.
            Player.FoxGrade.AddExp(55);
            gems = Held(eCurrencyType.GEM);
            player.OpenFoxGrade();
            game.Mouse.Tap("rtGradeRoot/2");
            player.ClaimFoxGrade();
            Assert.True(Says("FoxGrade_NotRewardableLevel"));
            Assert.Equal(gems, Held(eCurrencyType.GEM));

            Assert.Equal(1, player.ClaimAll());
            // The one claimed mission brings 10: 55 becomes 65, which is 60 for the first grade
            // and 5 of the 120 for the next.
            Assert.Equal(("2", "5/120", true), (Texts("txtMainGrade").Single(), Texts("txtProgress").Single(), HasBadge));
            player.ClaimFoxGrade();
            gems += SpecCall.GetFoxGrade(2)!.reward_count_1;
            Assert.Equal((gems, false), (Held(eCurrencyType.GEM), HasBadge));
            // The second claim must leave the gems alone; the next run compares them with the same
            // sum.
            player.ClaimFoxGrade();
            Assert.True(Says("FoxGrade_Already_Rewarded"));

            game.Mouse.Tap("btnTotalBonus");
            Assert.Equal(["Attack +8%", "Experience +5%", "Lucky coin gifts a day +1"], Texts("txtDesc", game.Mouse.Find("rtDescRoot")));
        });
        Run(game =>
        {
            game.Enter();
            var player = new ProgressPlayer(game);
            player.OpenFoxGrade();
            // The tuple is evaluated from left to right, so experience and gems are read after
            // ClaimAll has found nothing to claim.
            Assert.Equal((0, 65, gems), (player.ClaimAll(), Player.FoxGrade.AccExp, Held(eCurrencyType.GEM)));
            Assert.Equal([2], Player.FoxGrade.RewardedIds);

            // Far more than the grades need, to reach the top, where no next grade is named.
            Player.FoxGrade.AddExp(1_000_000);
            Assert.NotNull(game.Mouse.Find("goSliderMax"));
            Assert.Null(game.Mouse.Find("txtNextGrade"));
        });
    }

    /// <summary>Closed popups are destroyed after a while, but the reward cells they gave back are used again.</summary>
    [Fact]
    public void Rewards_are_claimed_after_an_earlier_profile_was_destroyed() => Run(game =>
    {
        game.Enter();
        var player = new ProgressPlayer(game);
        Player.FoxGrade.AddExp(600);
        player.OpenFoxGrade();
        Assert.Equal((5, 3), (Player.FoxGrade.Level, game.Mouse.FindAll("rtRewardCellRoot/CellItemView_FoxGradeReward").Count()));
        // Grade 3 has two rewards where grade 5 has three, so one cell is given back before the
        // popup is destroyed.
        game.Mouse.Tap("rtGradeRoot/3");
        Assert.Equal(2, game.Mouse.FindAll("rtRewardCellRoot/CellItemView_FoxGradeReward").Count());
        PopupManager.DestroyPopup(PopupManager.GetPopup<PopupProfile>()!);

        player.OpenFoxGrade();
        player.ClaimFoxGrade();
        Assert.Equal([5], Player.FoxGrade.RewardedIds);
    });

    static bool HasBadge => RedDotManager.GetRedDot("HUD/PROFILE/FOX_GRADE")!.value;
}
