/*
 * Answers the game service's calls for packages, passes, summons and gift boxes. Package and pass
 * calls return only balances, through After or AfterBuying. Summons and boxes must also return the
 * items drawn, so they share the helpers Draw and OpenGifts, which create the reply first and fill
 * it from inside the held purchase. Two package calls refuse every request.
 */
using Grpc.Core;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

sealed partial class GameEndpoint
{
    /// <summary>
    /// Values of the Type field in two different requests: SeasonProduct is compared in
    /// ShopPackageMartialCoinReward and SeasonGift in SummonBox. They are not two cases of one
    /// choice.
    /// </summary>
    const int SeasonProduct = 1, SeasonGift = 2;

    /// <summary>
    /// Delivers by order id through After, so nothing is held. The coin purchases below name a
    /// product id and do use a hold.
    /// </summary>
    public override Task<ShopPackageResponse> ShopPackageReward(ShopPackageRequest request, ServerCallContext context) =>
        Answer(new ShopPackageResponse { HardCurrency = After(context, uid => shop.Deliver(uid, request.OrderId)) });

    public override Task<ShopPackageResponse> ShopPackageFreeCoinReward(ShopPackageFreeCoinRequest request, ServerCallContext context) =>
        Answer(new ShopPackageResponse { HardCurrency = AfterBuying(context, eUserData.Purchase, uid => shop.BuyForCoins(uid, request.Id)) });

    public override Task<ShopPackageResponse> ShopPackageMartialCoinReward(ShopPackageMartialCoinRequest request, ServerCallContext context) =>
        Answer(new ShopPackageResponse
        {
            HardCurrency = AfterBuying(context, eUserData.MartialArtsShop, uid =>
            {
                // Type 1 buys the season product, and any other value, 0 included, falls through
                // to the daily one. A new type needs its own branch here.
                if (request.Type == SeasonProduct) shop.BuySeasonProduct(uid, request.Id);
                else shop.BuyDailyProduct(uid, request.Id);
            }),
        });

    /// <summary>Always refused: the raid shop uses <see cref="BossRaidShop"/>.</summary>
    public override Task<ShopPackageResponse> ShopPackageRaidCoinReward(ShopPackageRaidCoinRequest request, ServerCallContext context) =>
        throw new Refusal(GameErrorCodes.NotRaidCoinPackage);

    /// <summary>Always refused: it would grant a product without an order.</summary>
    public override Task<ShopPackageResponse> shopPackageRewardEditor(ShopPackageEditorRequest request, ServerCallContext context) =>
        throw new Refusal(GameErrorCodes.NoRewardablePayment);

    public override Task<ShopPassResponse> ShopPassReward(ShopPassRequest request, ServerCallContext context) =>
        Answer(new ShopPassResponse
        {
            HardCurrency = After(context, uid => passes.Claim(uid, request.PassId, request.GroupId, request.Level, request.Flag)),
        });

    /// <summary>
    /// Makes the same Claim call as ShopPassReward and differs only in the response type. Nothing
    /// passed to Claim says which of the two methods was called.
    /// </summary>
    public override Task<ShopPassDailyResponse> PassDaily(ShopPassDailyRequest request, ServerCallContext context) =>
        Answer(new ShopPassDailyResponse
        {
            HardCurrency = After(context, uid => passes.Claim(uid, request.PassId, request.GroupId, request.Level, request.Flag)),
        });

    /// <summary>
    /// Claims several passes through the overload that takes PassInfos, as PassDailyRepeat also
    /// does.
    /// </summary>
    public override Task<ShopPassRepeatResponse> PassReward(ShopPassRepeatRequest request, ServerCallContext context) =>
        Answer(new ShopPassRepeatResponse { HardCurrency = After(context, uid => passes.Claim(uid, request.PassInfos)) });

    public override Task<ShopPassDailyRepeatResponse> PassDailyRepeat(ShopPassDailyRepeatRequest request, ServerCallContext context) =>
        Answer(new ShopPassDailyRepeatResponse { HardCurrency = After(context, uid => passes.Claim(uid, request.PassInfos)) });

    /// <summary>
    /// The request's Id is passed as Draw's cost, and SummonData as its record. SummonDream does
    /// the same under the Dream category, so the category is the only difference between them.
    /// </summary>
    public override Task<SummonResponse> Summon(SummonRequest request, ServerCallContext context) =>
        Draw(context, eUserData.Summon, request.Id, request.SummonData);

    public override Task<SummonResponse> SummonDream(SummonDreamRequest request, ServerCallContext context) =>
        Draw(context, eUserData.Dream, request.Id, request.SummonData);

    public override Task<SummonBoxResponse> SummonBox(SummonBoxRequest request, ServerCallContext context)
    {
        // Checked before OpenGifts, so a refused type neither starts a hold nor opens a box. Only
        // type 2 passes.
        if (request.Type != SeasonGift) throw new Refusal(GameErrorCodes.InvalidSituation);
        return OpenGifts(context, eUserData.SeasonPass, uid => boxes.OpenSeasonGift(uid, request.Id));
    }

    public override Task<SummonBoxResponse> SummonBoxCount(SummonBoxCountRequest request, ServerCallContext context) =>
        OpenGifts(context, eUserData.Dispatch, uid => boxes.OpenDispatchGifts(uid, request.Id, request.Count));

    /// <summary>
    /// The caller chooses the category and how boxes are opened; this method supplies the hold and
    /// the reply.
    /// </summary>
    Task<SummonBoxResponse> OpenGifts(ServerCallContext context, eUserData category, Func<int, List<SummonBoxItem>> open)
    {
        var reply = new SummonBoxResponse();
        // Opening happens inside the hold, so the items and the balances come from the same
        // purchase. The reply has to exist beforehand, because the lambda adds to it while its
        // HardCurrency is still being worked out.
        reply.HardCurrency = AfterBuying(context, category, uid => reply.Items.Add(open(uid)));
        return Answer(reply);
    }

    /// <summary>
    /// Follows the pattern of OpenGifts, with the summoned items added from inside the held
    /// purchase.
    /// </summary>
    Task<SummonResponse> Draw(ServerCallContext context, eUserData category, int cost, string record)
    {
        var reply = new SummonResponse();
        reply.HardCurrency = AfterBuying(context, category, uid => reply.Items.Add(summons.Draw(uid, cost, record)));
        return Answer(reply);
    }
}
