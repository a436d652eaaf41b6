using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Passes;
using static Thornvale.Game.Ui.FreeGifts.CellFreeAds.eCategory;

namespace Thornvale.Game.Ui.FreeGifts;

/// <summary>One gift that a rewarded advert earns a few times a day.</summary>
public sealed class CellFreeAds : Component
{
    public enum eCategory
    {
        AD_COUNT_MEDITATION_MINI_GAME_POINT = 0,
        AD_COUNT_MEDITATION_MINI_GAME_BRUSH = 1,
        AD_COUNT_MEDITATION_MINI_GAME_BOMB = 2,
        AD_COUNT_FOX_ORB_STONE = 3,
        AD_COUNT_ATTRIBUTE_STONE_FIRE = 4,
        AD_COUNT_ATTRIBUTE_STONE_ICE = 5,
        AD_COUNT_ATTRIBUTE_STONE_LIGHTENING = 6,
        AD_COUNT_FREE_COIN = 7,
    }

    const int FreeCoinFlag = 3, FlyingIcons = 5;
    const string At = "ad", AtDetail = "ad_popup_free_ads";

    static readonly Dictionary<eCategory, Gift> Gifts = new()
    {
        [AD_COUNT_MEDITATION_MINI_GAME_POINT] = new(eCurrencyType.MEDITATION_MINIGAME_POINT,
            eOption.AD_COUNT_MEDITATION_MINI_GAME_POINT, eOption.AD_REWARD_MEDITATION_MINI_GAME_POINT,
            static (profile, used) => profile.AdCountMeditationMiniGamePoint -= used),
        [AD_COUNT_MEDITATION_MINI_GAME_BRUSH] = new(eCurrencyType.MEDITATION_BRUSH,
            eOption.AD_COUNT_MEDITATION_MINI_GAME_BRUSH, eOption.AD_REWARD_MEDITATION_MINI_GAME_BRUSH,
            static (profile, used) => profile.AdCountMeditationMiniGameBrush -= used),
        [AD_COUNT_MEDITATION_MINI_GAME_BOMB] = new(eCurrencyType.MEDITATION_BOMB,
            eOption.AD_COUNT_MEDITATION_MINI_GAME_BOMB, eOption.AD_REWARD_MEDITATION_MINI_GAME_BOMB,
            static (profile, used) => profile.AdCountMeditationMiniGameBomb -= used),
        [AD_COUNT_FOX_ORB_STONE] = new(eCurrencyType.FOX_ORB_STONE,
            eOption.AD_COUNT_FOX_ORB_STONE, eOption.AD_REWARD_FOX_ORB_STONE,
            static (profile, used) => profile.AdCountFoxOrbStone -= used),
        [AD_COUNT_ATTRIBUTE_STONE_FIRE] = new(eCurrencyType.ATTRIBUTE_STONE_FIRE,
            eOption.AD_COUNT_ATTRIBUTE_STONE_FIRE, eOption.AD_REWARD_ATTRIBUTE_STONE_FIRE,
            static (profile, used) => profile.AdCountAttributeStoneFire -= used),
        [AD_COUNT_ATTRIBUTE_STONE_ICE] = new(eCurrencyType.ATTRIBUTE_STONE_ICE,
            eOption.AD_COUNT_ATTRIBUTE_STONE_ICE, eOption.AD_REWARD_ATTRIBUTE_STONE_ICE,
            static (profile, used) => profile.AdCountAttributeStoneIce -= used),
        [AD_COUNT_ATTRIBUTE_STONE_LIGHTENING] = new(eCurrencyType.ATTRIBUTE_STONE_LIGHTNING,
            eOption.AD_COUNT_ATTRIBUTE_STONE_LIGHTENING, eOption.AD_REWARD_ATTRIBUTE_STONE_LIGHTENING,
            static (profile, used) => profile.AdCountAttributeStoneLightening -= used),
        [AD_COUNT_FREE_COIN] = new(eCurrencyType.FREE_COIN,
            eOption.AD_COUNT_AD_SHOP_FREE_COIN, eOption.AD_REWARD_AD_SHOP_FREE_COIN,
            static (profile, used) => profile.AdCountAdShopFreeCoin -= used),
    };

    Label txtTitle = null!, txtRewardCount = null!, txtOnLeftCount = null!, txtOffLeftCount = null!;
    SceneObject goOn = null!, goOff = null!;
    Image imgGift = null!;

    public eCategory category { get; set; }

    /// <summary>No view is left today.</summary>
    public bool IsRewarded => GetLeftCount(category) < 1;

    Gift Own => Gifts[category];

    public static int GetLeftCount(eCategory category) => Gifts.GetValueOrDefault(category)?.Use(PDManager.Data.Profile, 0) ?? 0;

    public int GetMaxCount() =>
        SpecCall.Option(Own.DailyViews) + (category == AD_COUNT_FREE_COIN ? FoxGradeSystem.GetValue(eFoxGradeEffect.FREE_AD_GIFT_FREE_COIN) : 0);

    public int GetRewardCount() => SpecCall.Option(Own.Amount);

    public void Init() => UpdateView();

    public void UpdateView()
    {
        txtTitle.TextLocalize($"PopupFreeAds_ItemName_{category}");
        txtRewardCount.Text = $"{GetRewardCount()}";
        imgGift.Picture = ResourceManager.GetItemIcon((int)Own.Item);
        imgGift.Material = Get<Image>()!.Material = IsRewarded ? ResourceManager.MatGrayScale : default;
        goOn.SetActive(!IsRewarded);
        goOff.SetActive(IsRewarded);
        (IsRewarded ? txtOffLeftCount : txtOnLeftCount).TextLocalize("PopupFreeAds_Button_Text_Ad_Count", GetLeftCount(category), GetMaxCount());
    }

    public void OnClick()
    {
        if (IsRewarded)
        {
            Refresh();
            return;
        }
        AdNetworkManager.ShowRewardAVIAd(PopupFreeAds.Placement, isWatched =>
        {
            if (!isWatched) return;
            LogManager.AD_REWARD(PopupFreeAds.Placement, category.ToEnumString());
            if (category == AD_COUNT_FREE_COIN) _ = ClaimFreeCoin();
            else ClaimReward();
        });
    }

    public void ClaimReward()
    {
        UseView();
        ItemSystem.AddItem((int)Own.Item, GetRewardCount(), At, AtDetail);
        PDManager.RequestSave(eUserData.Profile);
        Refresh();
        if (category is >= AD_COUNT_ATTRIBUTE_STONE_FIRE and <= AD_COUNT_ATTRIBUTE_STONE_LIGHTENING) CostumeChoice.RedrawInventory();
    }

    public async GameTask ClaimFreeCoin()
    {
        if (await NetworkManager.RequestFreeJewel(FreeCoinFlag))
        {
            UseView();
            _ = PDManager.SaveImmediately(eUserData.Profile);
            LogManager.HARD_CURRENCY_EARNED(eCurrencyType.FREE_COIN, GetRewardCount(), At, AtDetail);
        }
        Refresh();
    }

    void UseView()
    {
        Own.Use(PDManager.Data.Profile, 1);
        Utils.CreateDroppedItemForUI(SpecCall.GetItemById((int)Own.Item)!, Object.WorldPosition, FlyingIcons);
        SoundManager.PlaySFX(SFX.sfx_reward);
    }

    void Refresh()
    {
        UpdateView();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FREE_AD);
    }

    /// <param name="Use">Subtracts the given number of views from the gift's counter and returns the remainder.</param>
    sealed record Gift(eCurrencyType Item, eOption DailyViews, eOption Amount, Func<PlayerProfile, int, int> Use);
}
