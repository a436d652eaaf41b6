namespace Thornvale.Game.Systems;

/// <summary>Gives and takes items of every kind. Only money can be spent yet.</summary>
public static partial class ItemSystem
{
    public static bool UseItem(int id, long amount, string at, string atDetail) => PDManager.Data.Currency.Use((eCurrencyType)id, amount);

    public static long GetAmount(int id) => PDManager.Data.Currency.GetAmount((eCurrencyType)id);
}
