namespace Thornvale.Game.Net;

/// <content>The shop, passes and gifts. The server credits hard currencies; the caller grants all other items after a success.</content>
public sealed partial class NetworkManager
{
    /// <param name="orderId">The store's order id.</param>
    public static GameTask<bool> RequestShopPackageReward(string orderId) =>
        Do<ShopPackageResponse>((grpc, done) => grpc.GetShopPackageReward(done, orderId));

    public static GameTask<bool> RequestShopPackageFreeCoinReward(int id) =>
        Do<ShopPackageResponse>((grpc, done) => grpc.GetShopPackageFreeCoinReward(done, id));

    /// <param name="type">1 for the season product, 0 for a daily one.</param>
    public static GameTask<bool> RequestShopPackageMartialCoinReward(int id, int type) =>
        Do<ShopPackageResponse>((grpc, done) => grpc.GetShopPackageMartialCoinReward(done, id, type));

    public static GameTask<bool> RequestGetShopPassReward(int passId, int groupId, int level, SPRType type) =>
        Do<ShopPassResponse>((grpc, done) => grpc.GetShopPassReward(done, passId, groupId, level, type));

    /// <summary>The variant for the hunt pass, which resets daily.</summary>
    public static GameTask<bool> RequestGetShopPassDailyReward(int passId, int groupId, int level, SPRType type) =>
        Do<ShopPassDailyResponse>((grpc, done) => grpc.GetShopPassDailyReward(done, passId, groupId, level, type));

    public static GameTask<bool> RequestGetShopPassRewardAll(List<PassData> listBasic, List<PassData> listPaid)
    {
        var steps = Steps(listBasic, listPaid);
        return Do<ShopPassRepeatResponse>((grpc, done) => grpc.GetShopPassRewardAll(done, steps));
    }

    /// <inheritdoc cref="RequestGetShopPassDailyReward"/>
    public static GameTask<bool> RequestGetShopPassDailyRewardAll(List<PassData> listBasic, List<PassData> listPaid)
    {
        var steps = Steps(listBasic, listPaid);
        return Do<ShopPassDailyRepeatResponse>((grpc, done) => grpc.GetShopPassDailyRewardAll(done, steps));
    }

    public static GameTask<bool> RequestFirstPurchaseBonus() => Do<FirstPurchaseBonusResponse>(static (grpc, done) => grpc.GetFirstPurchaseBonus(done));

    public static GameTask<bool> RequestAttendanceReward(int id) => Do<AttendanceResponse>((grpc, done) => grpc.GetAttendanceReward(done, id));

    /// <param name="flag">1 gems of the gift popup, 2 gems of the shop, 3 its coins.</param>
    public static GameTask<bool> RequestFreeJewel(int flag) => Do<FreeJewelResponse>((grpc, done) => grpc.FreeJewel(done, flag));

    public static async GameTask<(bool, CouponCheckTypeResponse?)> RequestCouponCheckType(string code) =>
        await Request<CouponCheckTypeResponse>((grpc, done) => grpc.CouponCheckType(done, code)) is { } reply ? (true, reply) : default;

    public static GameTask<bool> RequestNormalCouponReward(string code) => Do<CouponRewardResponse>((grpc, done) => grpc.NormalCouponReward(done, code));

    public static GameTask<bool> RequestKwyCouponReward(string code) => Do<KWYCouponRewardResponse>((grpc, done) => grpc.KWYCouponReward(done, code));

    /// <summary>Whether the reward for linking the account was already claimed.</summary>
    public static async GameTask<bool> RequestCheckPlatformReward() =>
        await Request<PlatformRewardCheckerResponse>(static (grpc, done) => grpc.GetPlatformRewardChecker(done)) is { Rewarded: true };

    /// <summary>The reward is delivered by mail.</summary>
    public static GameTask<bool> RequestGetPlatformReward() =>
        Do<PlatformRewardResponse>(static (grpc, done) => grpc.GetPlatformReward(done), takes: Takes.Time);

    static List<PassInfos> Steps(List<PassData> listBasic, List<PassData> listPaid) =>
        [.. listBasic.Select(static step => Step(step, SPRType.Basic)), .. listPaid.Select(static step => Step(step, SPRType.Paid))];

    static PassInfos Step(PassData data, SPRType type)
    {
        var row = data.Spec!;
        return new PassInfos { PassId = row.pass_id, Level = row.level, GroupId = row.group_id, Flag = type };
    }
}
