/*
 * Holds the shared services and the helpers that turn work into a balance reply, along with the
 * gem and costume ticket calls. After runs the work and then reads the wallet; AfterBuying puts a
 * deposits hold around the work, and AfterEarning adds a currency through AfterBuying. The methods
 * are not async, so all work is finished, or has thrown, before a task is returned. Amounts sent
 * by the client pass through Checked before they reach the wallet.
 */
using Grpc.Core;
using Thornvale.Server.Contests;
using Thornvale.Server.Draws;
using Thornvale.Server.Economy;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

/// <summary>The game service, split into one file per topic. This file has the currency methods.</summary>
sealed partial class GameEndpoint(
    Accounts accounts, Saves saves, PublicProfiles profiles, Nicknames nicknames,
    Wallet wallet, Deposits deposits, Posts posts, Shop shop, Passes passes, Quests quests, Gifts gifts, Coupons coupons,
    Growth growth, Stages stages, SummerEvent summer, Summons summons, Boxes boxes, Necklaces necklaces,
    Rivals rivals, Scores scores, BossRaid bossRaid, League league,
    GuildRaid guildRaid, GuildRanking guildRanking, GuildCoins guildCoins, GuildRepository guilds, GuildRules guildRules)
    : GameService.GameServiceBase
{
    [Reading]
    public override Task<UserCurrencyResponse> GetUserCurrency(UserCurrencyRequest request, ServerCallContext context) =>
        Answer(new UserCurrencyResponse { HardCurrency = wallet.Of(context.Uid()) });

    /// <summary>
    /// Earning goes through AfterEarning and is held, while UserGemSpent pays through After with no
    /// hold.
    /// </summary>
    public override Task<UserGemEarnedResponse> UserGemEarned(UserGemEarnedRequest request, ServerCallContext context) =>
        Answer(new UserGemEarnedResponse { HardCurrency = AfterEarning(context, eCurrencyType.GEM, request.ItemAmount) });

    public override Task<UserGemSpentResponse> UserGemSpent(UserGemSpentReqeust request, ServerCallContext context) =>
        Answer(new UserGemSpentResponse { HardCurrency = After(context, uid => wallet.Pay(uid, eCurrencyType.GEM, Checked(request.ItemAmount))) });

    /// <summary>
    /// Works like UserGemEarned but for COSTUME_SUMMON_TICKET; the amount is checked in
    /// AfterEarning.
    /// </summary>
    public override Task<UserCostumeTicketEarnedResponse> UserTicketCostumeEarned(UserCostumeTicketEarnedRequest request,
        ServerCallContext context) =>
        Answer(new UserCostumeTicketEarnedResponse { HardCurrency = AfterEarning(context, eCurrencyType.COSTUME_SUMMON_TICKET, request.ItemAmount) });

    public override Task<UserCostumeTicketSpentResponse> UserTicketCostumeSpent(UserCostumeTicketSpentRequest request, ServerCallContext context) =>
        Answer(new UserCostumeTicketSpentResponse
        {
            HardCurrency = After(context, uid => wallet.Pay(uid, eCurrencyType.COSTUME_SUMMON_TICKET, Checked(request.ItemAmount))),
        });

    /// <summary>Runs <paramref name="work"/> for the caller and returns the resulting balances.</summary>
    HardCurrency After(ServerCallContext context, Action<int> work)
    {
        work(context.Uid());
        // Read after the work so that the reply includes its effect. If the work throws, this line
        // is not reached and the exception leaves the method.
        return wallet.Of(context.Uid());
    }

    /// <summary>Like <see cref="After"/>, for a trade whose other half is only in the client's save. See <see cref="Deposits"/>.</summary>
    HardCurrency AfterBuying(ServerCallContext context, eUserData category, Action<int> purchase) =>
        After(context, uid => deposits.Hold(uid, category, () => purchase(uid)));

    /// <summary>Only the client's next save records that the reward was claimed.</summary>
    HardCurrency AfterEarning(ServerCallContext context, eCurrencyType item, int amount) =>
        AfterBuying(context, eUserData.Currency, uid => wallet.Add(uid, item, Checked(amount)));

    /// <summary>
    /// Lets 0 and positive amounts through unchanged and refuses negative ones. Without it, an
    /// amount of -5 could turn a payment into a gain or an earning into a loss. It is evaluated as
    /// an argument, so a refusal comes before Pay or Add is called.
    /// </summary>
    static int Checked(int amount) => amount >= 0 ? amount : throw new Refusal(GameErrorCodes.InvalidSituation);
}
