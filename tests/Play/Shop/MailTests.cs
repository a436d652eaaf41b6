/*
 * Follows posts from the server into the player's bags: claimed one by one, all at once, after a
 * failed reload, and from subscriptions over several days. Claim taps a button and returns the
 * gains, while IsLit reads the badge that tells of unread mail. Where a claim has to outlast the
 * run, a second Play compares the bags with those noted at the end of the first.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Mail;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Play.Tests.Shop;

public sealed class MailTests : ShopTest
{
    const int Coin = (int)eCurrencyType.FREE_COIN, Stone = (int)eCurrencyType.SMELT_STONE, Brush = (int)eCurrencyType.MEDITATION_BRUSH;

    [Fact]
    public void Mail_is_claimed_singly_or_all_at_once_and_stays_claimed_after_a_kill()
    {
        // Stands outside both runs, since the second one measures its gains against the bags of
        // the first.
        Dictionary<int, long> claimed = [];
        Play((game, shopper) =>
        {
            Assert.True(IsLit("MENU/POSTBOX/POSTBOX"));
            SendPost((Gem, 5), (Brush, 2));
            SendPost((Brush, 3), (Stone, 7));
            SendPost((qvex_pack_ad_free.ShopRow().item_id, 1));
            shopper.OpenMailbox();

            // The product stands first, and only its own button claims it.
            Assert.Equal(new() { [Gem] = 100, [Coin] = 30 }, Claim(game, game.Mouse.FindAll("btnRead").ElementAt(1)));
            // Claims the first two sent posts together: 5 gems, 2 + 3 = 5 brushes and 7 stones.
            // The product is not among the gains and keeps its button for the next line.
            Assert.Equal(new() { [Gem] = 5, [Brush] = 5, [Stone] = 7 }, Claim(game, game.Mouse.Find("goClaimAll")!));
            Assert.Equal(ContentsOf(qvex_pack_ad_free), Claim(game, game.Mouse.FindAll("btnRead").Single()));
            Assert.False(IsLit("MENU/POSTBOX/POSTBOX"));
            claimed = Bags();
        });
        Play((game, shopper) =>
        {
            Assert.Empty(GainsSince(claimed));
            Assert.True(Player.Purchase.HasValidRecord(qvex_pack_ad_free));
            shopper.OpenMailbox();
            Assert.Null(game.Mouse.Find("btnRead"));
        });
    }

    [Fact]
    public void A_post_left_on_screen_by_a_failed_reload_is_not_granted_again()
    {
        using var proxy = new FaultyProxy(Machine.Address);
        Play(proxy.Address, (game, shopper) =>
        {
            SendPost((Brush, 2));
            shopper.OpenMailbox();
            var cells = game.Mouse.FindAll("btnRead").Select(static button => button.GetInParents<CellPost>()!).ToList();
            // Refused only once the mailbox is open: the claim itself still succeeds, but the list
            // cannot be loaded anew and the claimed cells stay.
            proxy.RefusedMethod = "UserPostList";
            Assert.Equal(2, Claim(game, game.Mouse.Find("goClaimAll")!)[Brush]);

            Assert.Empty(GainsOf(() =>
            {
                // Calls the handler of each cell noted before the claim, whether or not its button
                // could still be tapped.
                cells.ForEach(static cell => cell.OnClickRead());
                game.Play(2);
            }));
        });
    }

    [Theory, InlineData(qvex_daily_jewel_7days, 7, eOption.DAILY_JEWEL_7DAY_JEWEL_COUNT), InlineData(qvex_daily_jewel_30days, 30, eOption.DAILY_JEWEL_30DAY_JEWEL_COUNT)]
    public void A_subscription_mails_gems_at_once_and_on_each_of_its_days(eProductID product, int days, eOption gems) => Play((game, shopper) =>
    {
        ClaimMail();
        Assert.Equal(ContentsOf(product), GainsOf(() => shopper.Buy(product)));
        Assert.Equal(Only(Gem, SpecCall.Option(gems)), ClaimMail());
        Assert.Empty(ClaimMail());

        // The jump over all the days brings one day's gems, not 7 or 30 times as many. One day
        // later nothing comes, and the product can be bought again.
        Pass(game, TimeSpan.FromDays(days));
        Assert.Equal(Only(Gem, SpecCall.Option(gems)), ClaimMail());
        Pass(game, TimeSpan.FromDays(1));
        Assert.Empty(ClaimMail());
        shopper.Buy(product);

        Dictionary<int, long> ClaimMail()
        {
            shopper.OpenMailbox();
            // An empty mailbox has no button to tap and counts as no gains.
            var gains = game.Mouse.Find("btnRead") is null ? [] : Claim(game, game.Mouse.Find("goClaimAll")!);
            shopper.CloseAll();
            return gains;
        }
    });

    [Fact]
    public void Notices_lose_their_badge_once_all_are_read() => Play((game, shopper) =>
    {
        shopper.OpenMailbox();
        game.Mouse.Tap("tabNotices");
        foreach (var notice in PopupManager.GetOpened<PopupPostBox>()!.Object.GetAllBelow<CellNotification>().Select(static cell => cell.Object))
        {
            // Checked before each reading, so the badge must still be lit while a single notice is
            // unread.
            Assert.True(IsLit("MENU/POSTBOX/NOTIFICATION"));
            game.Mouse.ScrollTo(notice);
            game.Mouse.Tap(notice);
            game.Play(.5);
            game.Mouse.Back();
        }
        game.Play(1);
        Assert.False(IsLit("MENU/POSTBOX/NOTIFICATION"));
    });

    static bool IsLit(string badge) => RedDotManager.GetRedDot(badge)!.value;

    /// <summary>
    /// Back takes away what the claim opened, so that the next Claim can tap in the mailbox without
    /// opening it again.
    /// </summary>
    static Dictionary<int, long> Claim(GameRun game, SceneObject button) => GainsOf(() =>
    {
        game.Mouse.Tap(button);
        game.Play(2);
        game.Mouse.Back();
        game.Play(1);
    });
}
