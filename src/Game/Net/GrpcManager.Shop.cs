/*
 * Claims shop, pass, attendance, coupon and platform rewards from the game service. Each method
 * passes its RPC and a request factory to Call, and the reply reaches the caller through
 * onComplete. Attendance and free currency also pass a refusal handler, which Call runs before the
 * shared error handling. Those handlers bring the local profile into line with a server that says
 * the reward is already used up, then start a save.
 */
using Google.Protobuf;
using Thornvale.Game.Systems.FoxGrades;

namespace Thornvale.Game.Net;

/// <content>The shop, passes and gifts.</content>
public sealed partial class GrpcManager
{
    public GameTask<bool> GetShopPackageReward(Action<IMessage?>? onComplete, string orderId) =>
        Call(onComplete, _gameSerivce.ShopPackageRewardAsync, () => new ShopPackageRequest { OrderId = orderId });

    public GameTask<bool> GetShopPackageFreeCoinReward(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.ShopPackageFreeCoinRewardAsync, () => new ShopPackageFreeCoinRequest { Id = id });

    public GameTask<bool> GetShopPackageMartialCoinReward(Action<IMessage?>? onComplete, int id, int type) =>
        Call(onComplete, _gameSerivce.ShopPackageMartialCoinRewardAsync, () => new ShopPackageMartialCoinRequest { Id = id, Type = type });

    /// <summary>
    /// The reward track given by type travels in the Flag field.
    /// </summary>
    public GameTask<bool> GetShopPassReward(Action<IMessage?>? onComplete, int passId, int groupId, int level, SPRType type) =>
        Call(onComplete, _gameSerivce.ShopPassRewardAsync, () => new ShopPassRequest { PassId = passId, GroupId = groupId, Level = level, Flag = type });

    /// <summary>
    /// Takes the same arguments as GetShopPassReward but goes to the daily RPC, so swapping the two
    /// compiles without complaint.
    /// </summary>
    public GameTask<bool> GetShopPassDailyReward(Action<IMessage?>? onComplete, int passId, int groupId, int level, SPRType type) =>
        Call(onComplete, _gameSerivce.PassDailyAsync, () => new ShopPassDailyRequest { PassId = passId, GroupId = groupId, Level = level, Flag = type });

    /// <summary>
    /// The message refers to the caller's PassInfos objects without cloning them, so they should
    /// stay unchanged until the request has finished, retries included.
    /// </summary>
    public GameTask<bool> GetShopPassRewardAll(Action<IMessage?>? onComplete, List<PassInfos> listPassInfo) =>
        Call(onComplete, _gameSerivce.PassRewardAsync, () => new ShopPassRepeatRequest { PassInfos = { listPassInfo } });

    public GameTask<bool> GetShopPassDailyRewardAll(Action<IMessage?>? onComplete, List<PassInfos> listPassInfo) =>
        Call(onComplete, _gameSerivce.PassDailyRepeatAsync, () => new ShopPassDailyRepeatRequest { PassInfos = { listPassInfo } });

    public GameTask<bool> GetFirstPurchaseBonus(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.FirstPurchaseBonusAsync, () => new FirstPurchaseBonusRequest());

    public GameTask<bool> GetAttendanceReward(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.AttendanceAsync, () => new AttendanceRequest { Id = id }, static refusal =>
        {
            // The handler is run for every status but success, so other codes must be filtered out
            // here; the shared handling still follows for them.
            if (refusal != GameErrorCodes.AlreadyAttended) return;
            // The server has already counted today's attendance, so the local flag is set to
            // match. Without attendance data there is nothing to mark, but the toast and the save
            // still follow.
            if (PDManager.Data.Profile.AttendanceData is { } today) today.IsReward = true;
            PopupManager.ShowToast("ExceptionMessage_ALREADY_ATTENDED".Localize());
            // The handler is synchronous, so the save is started and not awaited.
            _ = PDManager.SaveImmediately(eUserData.Profile);
        });

    /// <param name="flag">1 gems of the gift popup, 2 gems of the shop, 3 its coins.</param>
    public GameTask<bool> FreeJewel(Action<IMessage?>? onComplete, int flag) =>
        Call(onComplete, _gameSerivce.FreeJewelAsync, () => new FreeJewelRequest
        {
            Flag = flag, AddCount = flag == 3 ? FoxGradeSystem.GetValue(eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN) : 0,
        }, refusal =>
        {
            // Only the used-up limit may clear a counter; after another refusal the player keeps
            // the remaining tries.
            if (refusal != GameErrorCodes.ExceedCountFreeJewel) return;
            // Flag 2, for example, zeroes AdCountAdShopFreeGem and leaves the other two alone. A
            // flag outside 1 to 3 clears no counter, yet the save and the toast still happen.
            var profile = PDManager.Data.Profile;
            if (flag == 1) profile.AdCountFreeAdsGem = 0;
            else if (flag == 2) profile.AdCountAdShopFreeGem = 0;
            else if (flag == 3) profile.AdCountAdShopFreeCoin = 0;
            // Comes after the counter is cleared, so that the saved profile holds the zero.
            _ = PDManager.SaveImmediately(eUserData.Profile);
            PopupManager.ShowToast("ExceptionMessage_ALREADY_FREE_CURRENCY_ALL".Localize());
        });

    public GameTask<bool> CouponCheckType(Action<IMessage?>? onComplete, string code) =>
        Call(onComplete, _gameSerivce.CouponCheckTypeAsync, () => new CouponCheckTypeRequest { Code = code });

    /// <summary>
    /// Normal and KWY coupons have separate RPCs and request types, so the caller must choose the
    /// method that suits the code.
    /// </summary>
    public GameTask<bool> NormalCouponReward(Action<IMessage?>? onComplete, string code) =>
        Call(onComplete, _gameSerivce.CouponRewardAsync, () => new CouponRewardRequest { Code = code });

    public GameTask<bool> KWYCouponReward(Action<IMessage?>? onComplete, string code) =>
        Call(onComplete, _gameSerivce.KWYCouponRewardAsync, () => new KWYCouponRewardRequest { Code = code });

    public GameTask<bool> GetPlatformRewardChecker(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.PlatformRewardCheckerAsync, () => new PlatformRewardCheckerRequest());

    public GameTask<bool> GetPlatformReward(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.PlatformRewardAsync, () => new PlatformRewardRequest());
}
