/*
 * Holds balances as database rows, one per player and currency, and changes them in single SQL
 * statements without reading them first. The dictionary of kept currencies decides which items are
 * handled and which error a failed payment carries. Overloads that take a currency forward to the
 * integer ones, so the checks stay in one place. AmountsOf reads the rows, and Of arranges them
 * for the protocol.
 */
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Stores the nine server-side currencies. Adding or paying any other item does nothing, because the client tracks those.</summary>
sealed class Wallet(Database database)
{
    /// <summary>
    /// A further currency also needs a field in Of, or its balance would be missing there.
    /// </summary>
    static readonly Dictionary<eCurrencyType, GameErrorCodes> kept = new()
    {
        [eCurrencyType.GEM] = GameErrorCodes.NotEnoughJewel,
        [eCurrencyType.COSTUME_SUMMON_TICKET] = GameErrorCodes.NotEnoughTicketCostume,
        [eCurrencyType.FREE_COIN] = GameErrorCodes.NotEnoughFreeCoin,
        [eCurrencyType.CARD_STONE] = GameErrorCodes.NotEnoughCardStone,
        [eCurrencyType.MARTIALARTS_COIN] = GameErrorCodes.NotEnoughMartialArtsCoin,
        [eCurrencyType.GUILD_COIN] = GameErrorCodes.NotEnoughGuildCoin,
        [eCurrencyType.RAID_COIN] = GameErrorCodes.NotEnoughRaidCoin,
        [eCurrencyType.EVENT_CURRENCY_1] = GameErrorCodes.NotEnoughEventCurrency1,
        [eCurrencyType.EVENT_CURRENCY_2] = GameErrorCodes.NotEnoughEventCurrency2,
    };

    public static bool Keeps(int item) => kept.ContainsKey((eCurrencyType)item);

    /// <summary>
    /// Both the amount and the sum are capped, so 2147483600 plus 100 ends at 2147483647.
    /// </summary>
    public void Add(int uid, int item, long amount)
    {
        if (!Keeps(item) || amount <= 0) return;
        // Balances are 32-bit in the protocol.
        database.Run(
            """
            INSERT INTO balances (uid, item, amount) VALUES (@uid, @item, @amount)
            ON CONFLICT DO UPDATE SET amount = min(amount + @amount, 2147483647)
            """, new { uid, item, amount = Math.Min(amount, int.MaxValue) });
    }

    public void Add(int uid, eCurrencyType item, long amount) => Add(uid, (int)item, amount);

    public void Pay(int uid, int item, long amount)
    {
        // A price of zero succeeds even for a player who has no balance row.
        if (!Keeps(item) || amount <= 0) return;
        // The condition and the subtraction share one statement, so a payment can't take a balance
        // below zero. A balance of 50 stays untouched by a price of 80: no row matches, and the
        // refusal carries that currency's code.
        if (database.Run("UPDATE balances SET amount = amount - @amount WHERE uid = @uid AND item = @item AND amount >= @amount",
            new { uid, item, amount }) == 0)
            throw new Refusal(kept[(eCurrencyType)item]);
    }

    public void Pay(int uid, eCurrencyType item, long amount) => Pay(uid, (int)item, amount);

    /// <summary>
    /// A deleted row reads as zero in Of, and Pay treats it as too small a balance.
    /// </summary>
    public void Empty(int uid, eCurrencyType item) => database.Run("DELETE FROM balances WHERE uid = @uid AND item = @item", new { uid, item });

    /// <summary>
    /// Currencies without a row are absent here, not zero.
    /// </summary>
    public Dictionary<eCurrencyType, int> AmountsOf(int uid) =>
        database.List<(int Item, int Amount)>("SELECT item, amount FROM balances WHERE uid = @uid", new { uid })
            .ToDictionary(row => (eCurrencyType)row.Item, row => row.Amount);

    public HardCurrency Of(int uid)
    {
        var amounts = AmountsOf(uid);
        return new HardCurrency
        {
            Jewel = amounts.GetValueOrDefault(eCurrencyType.GEM),
            TicketCostume = amounts.GetValueOrDefault(eCurrencyType.COSTUME_SUMMON_TICKET),
            FreeCoin = amounts.GetValueOrDefault(eCurrencyType.FREE_COIN),
            CardStone = amounts.GetValueOrDefault(eCurrencyType.CARD_STONE),
            RaidCoin = amounts.GetValueOrDefault(eCurrencyType.RAID_COIN),
            MartialArtsCoin = amounts.GetValueOrDefault(eCurrencyType.MARTIALARTS_COIN),
            EventCurrencyA = amounts.GetValueOrDefault(eCurrencyType.EVENT_CURRENCY_1),
            EventCurrencyB = amounts.GetValueOrDefault(eCurrencyType.EVENT_CURRENCY_2),
            GuildCoin = amounts.GetValueOrDefault(eCurrencyType.GUILD_COIN),
        };
    }
}
