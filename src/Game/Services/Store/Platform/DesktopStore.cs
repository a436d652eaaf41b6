using System.Globalization;
using System.Text;
using Newtonsoft.Json;

namespace Thornvale.Game.Services.Store;

/// <summary>
/// The store of a desktop machine. It charges nothing, but otherwise behaves like a real one: it asks before each purchase, and keeps
/// the order on disk until the game confirms it.
/// </summary>
public static class DesktopStore
{
    const string OrderFile = "store_open_orders.json", Currency = "USD";

    /// <param name="Id">Begins with the product id and a dot; the game server reads the product from it.</param>
    /// <param name="Time">Unix seconds.</param>
    public sealed record Order(string Id, string ProductId, string Token, long Time);

    /// <summary>Shows the purchase sheet and reports whether the player confirmed. Set at start-up.</summary>
    public static Action<StoreProduct, Action<bool>>? ShowSheet { get; set; }

    /// <summary>Empty if the file is damaged, because the shop would stay closed otherwise.</summary>
    public static List<Order> OpenOrders
    {
        get
        {
            if (Loop.Current.Files.Read(OrderFile) is not { } stored) return [];
            try
            {
                return JsonConvert.DeserializeObject<List<Order>>(Encoding.UTF8.GetString(stored)) ?? [];
            }
            catch (JsonException error)
            {
                Log.Warn($"{OrderFile}: {error.Message}");
                return [];
            }
        }
    }

    /// <summary>Prices are the list prices of the shop table. A product without a row is not available.</summary>
    public static StoreProduct Describe(string productId, ProductType type = ProductType.Consumable)
    {
        var row = SpecCall.GetSpecShopByProductId(productId);
        decimal price = Math.Round((decimal)(row?.price ?? 0), 2);
        return new StoreProduct(productId, type, price, price.ToString("$0.00", CultureInfo.InvariantCulture), Currency, row is not null);
    }

    public static void Sell(StoreProduct product, Action<Order> sold, Action<PurchaseFailureReason> failed)
    {
        if (OpenOrders.Exists(order => order.ProductId == product.Id)) failed(PurchaseFailureReason.ExistingPurchasePending);
        else if (ShowSheet is null) failed(PurchaseFailureReason.PurchasingUnavailable);
        else
        {
            ShowSheet(product, isConfirmed =>
            {
                if (isConfirmed) sold(Open(product.Id));
                else failed(PurchaseFailureReason.UserCancelled);
            });
        }
    }

    public static void Close(string productId) => Write(OpenOrders.Where(order => order.ProductId != productId));

    static Order Open(string productId)
    {
        string token = Guid.NewGuid().ToString("N");
        var order = new Order($"{productId}.{token}", productId, token, (long)(Clock.Now - DateTime.UnixEpoch).TotalSeconds);
        Write([.. OpenOrders, order]);
        return order;
    }

    static void Write(IEnumerable<Order> orders) => Loop.Current.Files.Write(OrderFile, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(orders)));
}
