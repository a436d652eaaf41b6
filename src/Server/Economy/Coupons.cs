/*
 * Finds a code in the coupon list, checks its period and kind, records the claim and mails the
 * items. KindOf and Redeem share Find, so both refuse unknown codes and those outside their
 * period.
 */
using Newtonsoft.Json;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Redeems codes from <c>content/coupons.json</c>, once per account. Rewards arrive by mail.</summary>
sealed class Coupons(Content content, Claims claims, Posts posts, Calendar calendar)
{
    /// <summary>The client uses a separate method for each kind.</summary>
    public const string General = "QVEX", OwnKind = "KWY";

    /// <summary>
    /// Claims are stored under Id, so a changed Id lets accounts redeem the coupon again.
    /// </summary>
    sealed record Coupon(int Id, string Code, string Kind, DateTime From, DateTime Until, PostItem[] Items);

    readonly Lazy<Coupon[]> all = new(() => JsonConvert.DeserializeObject<Coupon[]>(content.ReadOptional("coupons.json") ?? "[]")!);

    public string KindOf(string code) => Find(code).Kind;

    public void Redeem(int uid, string code, string kind)
    {
        var coupon = Find(code);
        if (coupon.Kind != kind) throw new Refusal(GameErrorCodes.InvalidCoupon);
        // The claim comes before the mail, so a repeated request is refused before anything is
        // sent.
        if (!claims.Once(uid, Claimed.Coupon, coupon.Id)) throw new Refusal(GameErrorCodes.AlreadyCouponRewarded);
        posts.Send(uid, "Post_Coupon", coupon.Items);
    }

    Coupon Find(string code)
    {
        var coupon = all.Value.FirstOrDefault(coupon => coupon.Code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase))
            ?? throw new Refusal(GameErrorCodes.InvalidCoupon);
        var now = calendar.Now.UtcDateTime;
        // From is inclusive and Until exclusive, both compared with UTC.
        return coupon.From <= now && now < coupon.Until ? coupon : throw new Refusal(GameErrorCodes.InvalidCouponDate);
    }
}
