/*
 * Answers the game service's calls for posts, attendance, gift bonuses, coupons and quests. The
 * player comes from the call context, never from the request, and the work itself is done by
 * posts, gifts, coupons or quests. Work that can move balances goes through After, or through
 * AfterBuying when it must run inside deposits.Hold under one eUserData category. Both read the
 * wallet only once the work has returned, so an exception from the work means that no reply is
 * built. The coupon methods skip these helpers and return no balances.
 */
using Grpc.Core;
using Thornvale.Server.Economy;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

sealed partial class GameEndpoint
{
    [Reading]
    public override Task<UserPostCheckerResponse> UserPostChecker(UserPostCheckerRequest request, ServerCallContext context) =>
        Answer(new UserPostCheckerResponse { PostCount = new UserPostCount { PostCount = posts.Unread(context.Uid()) } });

    [Reading]
    public override Task<UserPostListResponse> UserPostList(UserPostListRequest request, ServerCallContext context) =>
        Answer(new UserPostListResponse { UserPostLists = { posts.List(context.Uid(), request.Country) } });

    /// <summary>
    /// Reads a single post by wrapping its id in a one-element list for the same Read that
    /// UserPostReadRepeat calls. IsSuccess never reports false: if Read throws, the reply is
    /// dropped and the call fails instead.
    /// </summary>
    public override Task<UserPostReadResponse> UserPostRead(UserPostReadRequest request, ServerCallContext context) =>
        Answer(new UserPostReadResponse { IsSuccess = true, HardCurrency = AfterBuying(context, eUserData.Currency, uid => posts.Read(uid, [request.Id])) });

    public override Task<UserPostReadRepeatResponse> UserPostReadRepeat(UserPostReadRepeatRequest request, ServerCallContext context) =>
        Answer(new UserPostReadRepeatResponse { HardCurrency = AfterBuying(context, eUserData.Currency, uid => posts.Read(uid, request.Ids)) });

    public override Task<AttendanceResponse> Attendance(AttendanceRequest request, ServerCallContext context) =>
        Answer(new AttendanceResponse { HardCurrency = After(context, uid => gifts.Attend(uid, request.Id)) });

    /// <summary>
    /// Held under Profile, whereas Attendance and the first purchase bonus run without a hold. Flag
    /// and AddCount reach TakeFree as the client sent them.
    /// </summary>
    public override Task<FreeJewelResponse> FreeJewel(FreeJewelRequest request, ServerCallContext context) =>
        Answer(new FreeJewelResponse { HardCurrency = AfterBuying(context, eUserData.Profile, uid => gifts.TakeFree(uid, request.Flag, request.AddCount)) });

    public override Task<FirstPurchaseBonusResponse> FirstPurchaseBonus(FirstPurchaseBonusRequest request, ServerCallContext context) =>
        Answer(new FirstPurchaseBonusResponse { HardCurrency = After(context, gifts.TakeFirstPurchaseBonus) });

    public override Task<UserGuideMissionResponse> UserGuideMission(UserGuideMissionRequest request, ServerCallContext context) =>
        Answer(new UserGuideMissionResponse { HardCurrency = After(context, uid => gifts.CompleteGuideMission(uid, request.Step)) });

    [Reading]
    public override Task<PlatformRewardCheckerResponse> PlatformRewardChecker(PlatformRewardCheckerRequest request, ServerCallContext context) =>
        Answer(new PlatformRewardCheckerResponse { Rewarded = gifts.HasPlatformReward(context.Uid()) });

    public override Task<PlatformRewardResponse> PlatformReward(PlatformRewardRequest request, ServerCallContext context) =>
        Answer(new PlatformRewardResponse { HardCurrency = After(context, gifts.SendPlatformReward) });

    /// <summary>
    /// The kind depends on the code alone. The caller's uid is not passed, so the answer cannot say
    /// whether this player may still redeem it.
    /// </summary>
    [Reading]
    public override Task<CouponCheckTypeResponse> CouponCheckType(CouponCheckTypeRequest request, ServerCallContext context) =>
        Answer(new CouponCheckTypeResponse { Type = coupons.KindOf(request.Code) });

    /// <summary>
    /// Shares Redeem with KWYCouponReward; only the last argument, General here and OwnKind there,
    /// tells the two calls apart.
    /// </summary>
    public override Task<CouponRewardResponse> CouponReward(CouponRewardRequest request, ServerCallContext context)
    {
        coupons.Redeem(context.Uid(), request.Code, Coupons.General);
        // Reached only when Redeem returns, so SendPost needs no condition. The reply has no
        // balances, which is why wallet is not read.
        return Answer(new CouponRewardResponse { SendPost = true });
    }

    public override Task<KWYCouponRewardResponse> KWYCouponReward(KWYCouponRewardRequest request, ServerCallContext context)
    {
        coupons.Redeem(context.Uid(), request.Code, Coupons.OwnKind);
        return Answer(new KWYCouponRewardResponse { SendPost = true });
    }

    /// <summary>
    /// Echoes the requested ids as Cleared. The list is filled before Claim runs, but an exception
    /// from Claim discards the whole reply, so the client never receives ids whose claim failed.
    /// </summary>
    public override Task<QuestDailyResponse> QuestDaily(QuestDailyRequest request, ServerCallContext context) =>
        Answer(new QuestDailyResponse
        {
            Cleared = { request.Ids },
            HardCurrency = After(context, uid => quests.Claim(uid, request.Ids, request.AddRate))
        });

    public override Task<QuestDailyProgressResponse> QuestDailyProgress(QuestDailyProgressRequest request, ServerCallContext context) =>
        Answer(new QuestDailyProgressResponse { Cleared = { request.Ids }, HardCurrency = After(context, uid => quests.Claim(uid, request.Ids)) });

    /// <summary>
    /// Carries one Point for the whole request and wraps it in a list to fit ClaimRepeated. For
    /// example, Ids 7 and Point 40 become the lists [7] and [40].
    /// </summary>
    public override Task<QuestRepeatResponse> QuestRepeat(QuestRepeatRequest request, ServerCallContext context) =>
        Answer(new QuestRepeatResponse
        {
            Cleared = { request.Ids },
            HardCurrency = AfterBuying(context, eUserData.Quest, uid => quests.ClaimRepeated(uid, request.Ids, [request.Point]))
        });

    /// <summary>
    /// Differs from QuestRepeat only in passing a list of Points through unchanged. Both use the
    /// Quest category and the same response type, so a change to one usually belongs in the other.
    /// </summary>
    public override Task<QuestRepeatResponse> QuestRepeatV2(QuestRepeatV2Request request, ServerCallContext context) =>
        Answer(new QuestRepeatResponse
        {
            Cleared = { request.Ids },
            HardCurrency = AfterBuying(context, eUserData.Quest, uid => quests.ClaimRepeated(uid, request.Ids, request.Points))
        });
}
