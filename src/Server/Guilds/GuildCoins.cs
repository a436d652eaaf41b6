/*
 * Moves currency for guild actions: it charges a founder, pays for attendance and sells shop
 * offers by the week. Prices and rewards come from the content options and the shop table. For
 * founding and attendance, a claim is recorded before the wallet changes, so a repeated call moves
 * no currency.
 */
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>Guild currency costs and rewards: founding, attendance and the shop.</summary>
sealed class GuildCoins(Content content, GuildRepository guilds, Database database, Wallet wallet, Claims claims, Offers offers, Calendar calendar,
    PlayerCalendar days)
{
    /// <summary>Charges the founder, once per guild.</summary>
    public void PayFounding(int uid)
    {
        if (guilds.MemberOf(uid) is not { Role: GuildMemberRole.Master } master) throw new Refusal(GameErrorCodes.InvalidSituation);
        // The claim is keyed by guild, so a repeated call for the same guild is silently free,
        // while founding another guild costs again.
        if (claims.Once(uid, Claimed.GuildPrice, master.Guild)) wallet.Pay(uid, eCurrencyType.GEM, content.Option(eOption.CREATE_GUILD_JEWEL));
    }

    public void Attend(int uid)
    {
        if (guilds.MemberOf(uid) is null) throw new Refusal(GameErrorCodes.InvalidSituation);
        // Unlike the founding fee, a repeat is refused with an error, and this happens before any
        // coins are added.
        if (!claims.Once(uid, Claimed.GuildAttendance, period: days.DayOf(uid))) throw new Refusal(GameErrorCodes.AlreadyAttended);
        wallet.Add(uid, eCurrencyType.GUILD_COIN, content.Option(eOption.GUILD_ATTENDANCE_COIN));
    }

    /// <summary>
    /// Without a guild the subquery gives NULL, which equals nothing, so the list is empty.
    /// </summary>
    public List<int> AttendingToday(int uid) => database.List<int>(
        """
        SELECT uid FROM claims JOIN members USING (uid)
        WHERE kind = @kind AND period = @Day AND guild = (SELECT guild FROM members WHERE uid = @uid)
        """, new { uid, kind = nameof(Claimed.GuildAttendance), calendar.Day });

    public void Buy(int uid, int offer)
    {
        var row = content.Tables.SpecGuildShop.Require(offer);
        offers.Buy(uid, Claimed.GuildShop, offer, ePurchasePeriodType.WEEKLY, row.weekly_count,
            (row.consume_item_id, row.consume_item_count), (row.reward_item_id, row.reward_item_count));
    }
}
