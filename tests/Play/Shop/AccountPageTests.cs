/*
 * Plays the account page against the server and the store: a coupon that mails a gift, and a store
 * order that is restored. Both tests reach the page through OpenAccountPage and read the answer
 * with AwaitText, which looks for the toast's text in the scene. GainsOf measures what the player
 * got from the action inside it.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Ui.Options;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Play.Tests.Shop;

public sealed class AccountPageTests : ShopTest
{
    [Fact]
    public void A_coupon_mails_its_gift_once_and_a_wrong_code_is_refused() => Play((game, shopper) =>
    {
        // Empties the mailbox first, so that the count of 0 after the wrong code and the 100 gems
        // at the end speak of the coupon alone.
        Assert.NotEmpty(ClaimMail());

        Redeem("BADGER", "INVALID_COUPON");
        Assert.Equal(0, NetworkManager.PostCount);
        Assert.False(RedDotManager.GetRedDot("MENU/POSTBOX/POSTBOX")!.value);
        Redeem("foxtail", "SUCCESS");
        Assert.Equal(1, NetworkManager.PostCount);
        Assert.True(RedDotManager.GetRedDot("MENU/POSTBOX/POSTBOX")!.value);
        // The same code in capitals counts as used, so a change of case earns no second gift.
        Redeem("FOXTAIL", "ALREADY_COUPON_REWARDED");

        Assert.Equal(Only(Gem, 100), ClaimMail());

        void Redeem(string code, string answer)
        {
            OpenAccountPage(game);
            var field = game.Mouse.Find("couponInputField")!;
            field.Get<InputField>()!.Text = "";
            game.Mouse.Tap(field);
            game.Mouse.Type(code);
            game.Mouse.Tap("btnCoupon");
            AwaitText(game, "PopupOption_Coupon_Toast_" + answer);
            game.Play(1);
            shopper.CloseAll();
        }

        Dictionary<int, long> ClaimMail() => GainsOf(() =>
        {
            shopper.OpenMailbox();
            game.Mouse.Tap("goClaimAll");
            game.Play(2);
            shopper.CloseAll();
        });
    });

    [Fact]
    public void Restoring_delivers_an_order_once_and_only_on_iOS()
    {
        StoreClient = QuillfenIap.EnumStoreType.ONESTORE;
        Play((game, shopper) =>
        {
            // An order that the store has taken without telling the game.
            DesktopStore.Sell(DesktopStore.Describe(nameof(qvex_pack_jewel_1)), static _ => { }, static reason => Assert.Fail($"{reason}"));
            game.Mouse.Tap("btnConfirmPurchase");
            OpenAccountPage(game);
            // The button is absent here, so the test fetches the page and calls its handler
            // directly.
            Assert.Null(game.Mouse.Find("goButtonRestoreIAP"));
            var page = game.Loop.Scene.Root.GetAllBelow<PopupOptionAccountSetting>().Single();

            // Off iOS the call delivers nothing; with IsIos set the same call delivers the order
            // and closes it, and a third finds nothing left.
            Assert.Empty(Restore());
            StorePlatform.IsIos = true;
            Assert.Equal(ContentsOf(qvex_pack_jewel_1), Restore());
            Assert.Empty(DesktopStore.OpenOrders);
            Assert.Empty(Restore());
            AwaitText(game, "PopupOption_RestoreIAP_Toast");
            Assert.False(PopupManager.IsOpened(ePopupType.LOADING));

            Dictionary<int, long> Restore() => GainsOf(() =>
            {
                _ = page.OnClickRestoreIAP();
                game.Play(1.5);
            });
        });
    }

    static void OpenAccountPage(GameRun game)
    {
        // With btnOption already in reach, the tap on btnMenu is left out.
        if (game.Mouse.Find("btnOption") is null) game.Mouse.Tap("btnMenu");
        game.Mouse.Tap("btnOption");
        game.Mouse.Tap("tabAccount");
        game.Play(1);
    }

    static void AwaitText(GameRun game, string key) =>
        game.Until(() => game.Loop.Scene.Root.GetAllBelow<Label>().Exists(label => label.Text == key.Localize()), key, seconds: 10);
}
