/*
 * Checks that QuillfenIapOneStore reads a number from a price text with currency signs and commas,
 * and gives 0 for one without digits.
 */
using Thornvale.Game.Services.Store;

namespace Thornvale.Game.Tests.Services;

public sealed class OneStorePriceTests : GameTest
{
    [Theory, InlineData("₩1,200", 1200), InlineData("$4.99", 4.99), InlineData("1,234.50 USD", 1234.5), InlineData("free", 0)]
    public void A_price_is_read_without_its_thousands_separators(string text, double price)
    {
        var store = new QuillfenIapOneStore();
        _ = store.InitializeIap(null);
        ((IOneStoreListener)store).OnProductDetailsSucceeded([new OneStoreProductDetail("pack", "inapp", "Pack", text, "KRW")]);

        // Attributes cannot hold decimals, so the price arrives as a double.
        Assert.Equal((decimal)price, store.GetPrice("pack"));
    }
}
