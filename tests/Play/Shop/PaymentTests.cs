/*
 * Checks each way of paying out against a bad connection: a refused call must change nothing, and
 * a call whose reply is lost must pay exactly once. Payments holds, under the server's method
 * name, the call to make and the gains to expect. That name also tells PoorLine which call to
 * disturb, and Pay drives the game until the call has ended.
 */
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Mail;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Shop;
using Thornvale.GameData.Rows;

namespace Thornvale.Play.Tests.Shop;

public sealed class PaymentTests : ShopTest
{
    const int RaidCoin = (int)eCurrencyType.RAID_COIN, FreeCoin = (int)eCurrencyType.FREE_COIN, Brush = (int)eCurrencyType.MEDITATION_BRUSH;
    const int Shells = (int)eCurrencyType.EVENT_CURRENCY_1;

    /// <summary>By the server's method.</summary>
    static readonly Dictionary<string, (Func<GameTask<bool>> Pay, Func<Dictionary<int, long>> Gains)> Payments = new()
    {
        ["BossRaidShop"] = (static async () => await CoinShop.Buy(Player.BossRaidShop.ShopDatas[0]) is not null,
            static () => new() { [RaidCoin] = -RaidProduct.consume_item_count, [RaidProduct.reward_item_id] = RaidProduct.reward_item_count }),
        ["EVTSummerExchange"] = (static async () => await CoinShop.Buy(SummerProduct) is not null,
            static () => new() { [Shells] = -SummerProduct.Spec!.consume_item_amount, [SummerProduct.Spec.reward_id] = SummerProduct.Spec.reward_amount }),
        ["ShopPassReward"] = (static () => PassClaim.Of(FirstStep, SPRType.Basic).TakeOne(), static () => Only(Gem, FirstStep.Spec!.basic_reward_count)),
        ["FreeJewel"] = (FreeGift.Gems.Claim, static () => Only(Gem, FreeGift.Gems.Amount)),
        ["Attendance"] = (static () => AttendanceReward.Claim(FirstDay),
            static () => new() { [FirstDay.reward_id] = FirstDay.reward_count, [FreeCoin] = FirstDay.free_coin_count }),
        ["UserPostRead"] = (static async () => await Mailbox.Claim(new UserPostInfo((await Mailbox.Load())![^1])) is not null, static () => Only(Brush, 2)),
    };

    /// <summary>
    /// Taken from the table's keys, so a new entry there is tested without further change.
    /// </summary>
    public static TheoryData<string> Methods => [.. Payments.Keys];

    static SpecBossRaidShop RaidProduct => SpecCall.GetBossRaidShopAll()[0];
    static SeasonEventSummerExchangeData SummerProduct => SummerEventSystem.Data!.Exchanges[1];
    static PassData FirstStep => Player.Pass.GetPassList(ePassType.LEVEL, 1)[0];
    static SpecAttendance FirstDay => SpecDataManager.Instance!.SpecAttendance.Get(1)!;

    [Theory, MemberData(nameof(Methods))]
    public void A_refusal_changes_nothing_and_a_lost_reply_pays_once(string method)
    {
        // The first call is refused. The second reaches the server but its reply is lost, so the
        // game has to ask again without being paid twice.
        using var proxy = new PoorLine(Machine.Address, method) { RefusedMethod = method };
        Play(proxy.Address, (game, _) =>
        {
            // Coins for the two coin shops and a post for the mail claim, all given before the
            // records are noted, so that they don't count as changes.
            foreach (int coin in (int[])[RaidCoin, Shells]) new FastForward(Machine, game).Give(coin, 1000);
            SendPost((Brush, 2));
            var before = Records();
            Assert.False(Pay(game), "The refused call counts as paid.");
            // Compares pairs of category and saved text, so one changed value in any category
            // noted is enough to fail.
            Assert.Empty(Records().Except(before));

            proxy.RefusedMethod = null;
            Assert.Equal(Payments[method].Gains(), GainsOf(() => Assert.True(Pay(game))));
            // Makes sure that the reply was really lost; otherwise the right gains would prove
            // nothing about repeating.
            Assert.Equal(1, proxy.Counts[Fault.LostReply]);
        });

        bool Pay(GameRun game)
        {
            bool isPaid = false;
            // Starts the call without waiting for it, since it can end only while Until keeps the
            // game running. Note stores the answer for the return below.
            var paying = Note();
            game.Until(() => paying.IsDone, "the reply");
            return isPaid;

            async GameTask Note() => isPaid = await Payments[method].Pay();
        }
    }

    /// <summary>Everything that is saved, except for what passes with the time.</summary>
    static Dictionary<eUserData, string> Records() =>
        Enum.GetValues<eUserData>().Where(static category => category is not (eUserData.AlwaysSave or eUserData.Periodic))
            .ToDictionary(static category => category, static category => SaveFormat.Write(PDManager.NormalThemeData.Dic[category]));

    /// <summary>Loses the reply to the second call of a method.</summary>
    sealed class PoorLine(Uri server, string method) : FaultyProxy(server)
    {
        /// <summary>
        /// Calls counts by method, so other calls in between don't shift which one loses its reply.
        /// </summary>
        protected override Fault Choose(string called) => called == method && Calls[called] == 2 ? Fault.LostReply : Fault.None;
    }
}
