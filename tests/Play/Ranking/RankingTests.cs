/*
 * Plays ranking and stage reward scenarios against the test server and checks what the player then
 * sees. The list and reward tests let the server's clock pass, so waits of minutes or days take no
 * real time. The list test also puts a proxy in between that can refuse a single request. The row
 * test needs no such play and feeds odd values straight to a cell.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Ui.Ranking;
using Thornvale.Play.Tests.Summons;

namespace Thornvale.Play.Tests.Ranking;

public sealed class RankingTests : SummonTest
{
    [Fact]
    public void A_failed_fetch_is_repeated_and_a_fetched_list_is_kept_for_a_while()
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "RankList" };
        Run(proxy.Address, game =>
        {
            game.Enter();
            var player = new ProgressPlayer(game);
            Assert.False(ListsPlayers());

            // The refusal before this must not count as a fetched list, or this opening would
            // still show no players.
            proxy.RefusedMethod = null;
            Assert.True(ListsPlayers());
            Assert.Equal("Rowan", Texts("txtNickName", game.Mouse.Find("myCell")).Single());

            // With the request refused again, names can only come from the kept list. Once the
            // interval has passed that list no longer serves, the new fetch fails, and no names
            // appear.
            proxy.RefusedMethod = "RankList";
            Assert.True(ListsPlayers());
            Machine.Clock.Pass(TimeSpan.FromSeconds(SpecCall.Option(eOption.RANK_LIST_INIT_TIME)));
            Assert.False(ListsPlayers());

            bool ListsPlayers()
            {
                // An open popup is closed first, so each call tests a new opening and not rows
                // that are still on screen.
                if (PopupManager.IsOpened(ePopupType.RANKING)) game.Mouse.Back();
                player.OpenRanking();
                return game.Mouse.Find("goScroll/txtNickName") is not null;
            }
        });
    }

    [Fact]
    public void A_row_copes_with_whatever_the_server_sends() => Play((_, _) =>
    {
        const int Rapier = 10101, RapierS = 54101, RapierSS = 55101, HammerSSS = 56201;
        var cell = Templates.Build<CellRanking>();
        cell.InitCell(new ClientRankInfo(4, 1, "<size=900>Ivy", 99_999, 0));

        // The name holds a size tag, which the label must show as plain letters.
        Assert.False(cell.Object.FindBelow("txtNickName")!.Get<Label>()!.HasMarkup);
        Assert.Equal(("-", "1-1"), (Texts("txtStage", cell.Object).Single(), CellRanking.StageText(0)));
        // Of the costumes that go with 10101, the answer is 55101 and not 54101. 56201 is the
        // highest number but doesn't go with it, and alone gives 0. The 0, the 7 and the
        // unreadable text must do no harm.
        Assert.Equal(RapierSS, PortraitCostume.Of([0, 7, Rapier], [$"{RapierS}", "junk", $"{HammerSSS}", $"{RapierSS}"]));
        Assert.Equal(0, PortraitCostume.Of([Rapier], [$"{HammerSSS}"]));
    });

    [Fact]
    public void The_daily_stage_reward_opens_with_the_new_day_and_is_paid_once()
    {
        // Declared outside both runs, because the second compares its balance with what the first
        // one left.
        long gems = 0;
        Run(game =>
        {
            game.Enter();
            FastForward.GoToStage(31);
            Time.Scale = 0;
            var player = new ProgressPlayer(game);
            player.OpenDailyReward();
            Assert.Equal(0, player.ClaimAll());

            Machine.Clock.Pass(TimeSpan.FromDays(1));
            game.Mouse.Await("goReceiveOn");
            gems = Held(eCurrencyType.GEM) + SpecCall.GetStageDailyRewardById(4)!.item_count;
            // The claim comes first in the tuple, so the balance beside it is read after the
            // payment.
            Assert.Equal((1, gems), (player.ClaimAll(), Held(eCurrencyType.GEM)));
            Assert.NotNull(game.Mouse.Find("goCompleted"));
        });
        Run(game =>
        {
            game.Enter();
            Assert.Equal((true, gems), (Player.Stage.IsDailyStageRewardState, Held(eCurrencyType.GEM)));
        });
    }
}
