/*
 * Describes each gift as data: an item, the options for its daily count and amount, and two
 * delegates that read and lower its own counter in the player's profile. The shared static
 * instances hold no player state, so the profile is looked up anew at each use. Claim asks the
 * server first if the gift has a serverFlag, and only after a grant lowers the counter and hands
 * out the reward. It then saves the profile, whatever the outcome.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Shop;

/// <summary>A gift that can be taken a few times a day, mostly for a rewarded advert. The server credits hard currencies.</summary>
/// <param name="left">The claims left today.</param>
/// <param name="use">Uses up one of them.</param>
/// <param name="serverFlag">The server's number for a hard currency. Null for other items.</param>
public sealed class FreeGift(eCurrencyType item, eOption dailyCount, eOption amount, Func<PlayerProfile, int> left, Action<PlayerProfile> use,
    int? serverFlag = null, string at = "ad", string atDetail = "ad_popup_free_ads")
{
    /// <summary>The gifts for one advert each, indexed by their categories on the gift popup.</summary>
    public static IReadOnlyList<FreeGift> ForAdverts { get; } =
    [
        new(eCurrencyType.MEDITATION_MINIGAME_POINT, eOption.AD_COUNT_MEDITATION_MINI_GAME_POINT, eOption.AD_REWARD_MEDITATION_MINI_GAME_POINT,
            static profile => profile.AdCountMeditationMiniGamePoint, static profile => profile.AdCountMeditationMiniGamePoint--),
        new(eCurrencyType.MEDITATION_BRUSH, eOption.AD_COUNT_MEDITATION_MINI_GAME_BRUSH, eOption.AD_REWARD_MEDITATION_MINI_GAME_BRUSH,
            static profile => profile.AdCountMeditationMiniGameBrush, static profile => profile.AdCountMeditationMiniGameBrush--),
        new(eCurrencyType.MEDITATION_BOMB, eOption.AD_COUNT_MEDITATION_MINI_GAME_BOMB, eOption.AD_REWARD_MEDITATION_MINI_GAME_BOMB,
            static profile => profile.AdCountMeditationMiniGameBomb, static profile => profile.AdCountMeditationMiniGameBomb--),
        new(eCurrencyType.FOX_ORB_STONE, eOption.AD_COUNT_FOX_ORB_STONE, eOption.AD_REWARD_FOX_ORB_STONE,
            static profile => profile.AdCountFoxOrbStone, static profile => profile.AdCountFoxOrbStone--),
        new(eCurrencyType.ATTRIBUTE_STONE_FIRE, eOption.AD_COUNT_ATTRIBUTE_STONE_FIRE, eOption.AD_REWARD_ATTRIBUTE_STONE_FIRE,
            static profile => profile.AdCountAttributeStoneFire, static profile => profile.AdCountAttributeStoneFire--),
        new(eCurrencyType.ATTRIBUTE_STONE_ICE, eOption.AD_COUNT_ATTRIBUTE_STONE_ICE, eOption.AD_REWARD_ATTRIBUTE_STONE_ICE,
            static profile => profile.AdCountAttributeStoneIce, static profile => profile.AdCountAttributeStoneIce--),
        new(eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, eOption.AD_COUNT_ATTRIBUTE_STONE_LIGHTENING, eOption.AD_REWARD_ATTRIBUTE_STONE_LIGHTENING,
            static profile => profile.AdCountAttributeStoneLightening, static profile => profile.AdCountAttributeStoneLightening--),
        new(eCurrencyType.FREE_COIN, eOption.AD_COUNT_AD_SHOP_FREE_COIN, eOption.AD_REWARD_AD_SHOP_FREE_COIN,
            static profile => profile.AdCountAdShopFreeCoin, static profile => profile.AdCountAdShopFreeCoin--, serverFlag: 3),
    ];

    /// <summary>
    /// Pays the same currency as ShopGems, but has its own counter, options and server number, so a
    /// claim here leaves the other gift's count alone.
    /// </summary>
    public static FreeGift Gems { get; } = new(eCurrencyType.GEM, eOption.AD_COUNT_FREE_ADS_GEM, eOption.AD_REWARD_FREE_ADS_GEM,
        static profile => profile.AdCountFreeAdsGem, static profile => profile.AdCountFreeAdsGem--, serverFlag: 1, "free_ad_gem", "free_ad_gem_free_ad");

    /// <summary>
    /// Shares its first label with Gems, so only the second one tells the two sources apart.
    /// </summary>
    public static FreeGift ShopGems { get; } = new(eCurrencyType.GEM, eOption.AD_COUNT_AD_SHOP_FREE_GEM, eOption.AD_REWARD_AD_SHOP_FREE_GEM,
        static profile => profile.AdCountAdShopFreeGem, static profile => profile.AdCountAdShopFreeGem--, serverFlag: 2, "free_ad_gem", "free_ad_gem_shop");

    /// <summary>
    /// Counts down: each granted claim takes one off the stored number.
    /// </summary>
    public int Left => left(PDManager.Data.Profile);

    /// <summary>
    /// The full allowance of a day, not what remains of it. Only FREE_COIN gets the fox grade's
    /// extra claims: an option of 3 and a grade value of 2 would give 5.
    /// </summary>
    public int DailyCount => SpecCall.Option(dailyCount) + (item == eCurrencyType.FREE_COIN ? FoxGradeSystem.GetValue(eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN) : 0);

    /// <summary>
    /// Read from the options at each access, so Reward and Claim follow the same setting.
    /// </summary>
    public int Amount => SpecCall.Option(amount);

    /// <summary>
    /// Builds a new object at each read. Claim does not use it, but passes on the same item and
    /// Amount itself.
    /// </summary>
    public RewardData Reward => new((int)item, Amount);

    /// <returns>False if the server refused. Today's claims may be used up then.</returns>
    public async GameTask<bool> Claim()
    {
        // Without a flag the right side is skipped, so no request is sent and the gift counts as
        // granted. With one, such as 3 for FREE_COIN, the server's reply decides.
        bool isGranted = serverFlag is not { } flag || await NetworkManager.RequestFreeJewel(flag);
        if (isGranted)
        {
            // Comes after the reply, so a refusal lowers nothing here, and the profile used is the
            // one current after the wait.
            use(PDManager.Data.Profile);
            ItemSystem.AddServerReward((int)item, Amount, at, atDetail);
        }
        // A gift without a flag only requests a save. One with a flag saves at once, so that the
        // lowered counter soon follows what the server has credited. Nothing waits for that save,
        // so Claim can return before it is finished.
        if (serverFlag is null) PDManager.RequestSave(eUserData.Profile);
        else _ = PDManager.SaveImmediately(eUserData.Profile);
        return isGranted;
    }
}
