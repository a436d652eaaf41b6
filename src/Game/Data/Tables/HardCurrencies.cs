namespace Thornvale.Game.Data.Tables;

/// <summary>Adds a question about currencies to <see cref="Utils"/>.</summary>
public static class HardCurrencies
{
    extension(Utils)
    {
        /// <summary>Ids whose balance the server keeps.</summary>
        public static bool CheckHardCurrency(int id) => (eCurrencyType)id is
            eCurrencyType.GEM or eCurrencyType.COSTUME_SUMMON_TICKET or eCurrencyType.FREE_COIN or eCurrencyType.CARD_STONE
            or eCurrencyType.MARTIALARTS_COIN or eCurrencyType.GUILD_COIN or eCurrencyType.RAID_COIN
            or eCurrencyType.EVENT_CURRENCY_1 or eCurrencyType.EVENT_CURRENCY_2;
    }
}
