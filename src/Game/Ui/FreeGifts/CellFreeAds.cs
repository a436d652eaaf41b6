/*
 * Draws one advert gift and pays it out. The category's number picks the entry of
 * FreeGift.ForAdverts that supplies the counts, the icon and the claim. A tap with views left
 * shows an advert, whose callback logs the view and starts ClaimReward. That claims the gift,
 * plays the effects on success and then redraws the cell and requests a red dot update.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Costumes;
using static Thornvale.Game.Ui.FreeGifts.CellFreeAds.eCategory;

namespace Thornvale.Game.Ui.FreeGifts;

/// <summary>One gift that a rewarded advert earns a few times a day.</summary>
public sealed class CellFreeAds : Component
{
    /// <summary>
    /// The numbers are indexes into FreeGift.ForAdverts, and the names form the title's
    /// localization key and go into the advert log, so neither can change alone.
    /// </summary>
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

    const int FlyingIcons = 5;

    Label txtTitle = null!, txtRewardCount = null!, txtOnLeftCount = null!, txtOffLeftCount = null!;
    SceneObject goOn = null!, goOff = null!;
    Image imgGift = null!;

    public eCategory category { get; set; }

    /// <summary>No view is left today.</summary>
    public bool IsRewarded => GetLeftCount(category) < 1;

    /// <summary>
    /// Throws for a category beyond the list, whereas Find returns null there and the counts become
    /// 0.
    /// </summary>
    FreeGift Gift => FreeGift.ForAdverts[(int)category];

    public static int GetLeftCount(eCategory category) => Find(category)?.Left ?? 0;

    public int GetMaxCount() => Find(category)?.DailyCount ?? 0;

    public int GetRewardCount() => Find(category)?.Amount ?? 0;

    public void Init() => UpdateView();

    public void UpdateView()
    {
        txtTitle.TextLocalize($"PopupFreeAds_ItemName_{category}");
        txtRewardCount.Text = $"{GetRewardCount()}";
        imgGift.Picture = ResourceManager.GetItemIcon(Gift.Reward.Spec.id);
        // The gift's icon and the cell's own image share one material; default takes the grey away
        // once views are left again.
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
            // An unwatched advert is neither logged nor claimed.
            if (!isWatched) return;
            LogManager.AD_REWARD(PopupFreeAds.Placement, category.ToEnumString());
            _ = ClaimReward();
        });
    }

    public async GameTask ClaimReward()
    {
        if (await Gift.Claim())
        {
            Utils.CreateDroppedItemForUI(Gift.Reward.Spec, Object.WorldPosition, FlyingIcons);
            SoundManager.PlaySFX(SFX.sfx_reward);
        }
        // Runs after a failed claim too, so the cell shows the count as it now stands.
        Refresh();
        // The range test relies on the three attribute stones keeping the adjacent values 4 to 6.
        // A costume popup that is open meanwhile is redrawn.
        if (category is >= AD_COUNT_ATTRIBUTE_STONE_FIRE and <= AD_COUNT_ATTRIBUTE_STONE_LIGHTENING) PopupManager.GetOpened<PopupCostume>()?.UpdateView();
    }

    [PublicAPI]
    public GameTask ClaimFreeCoin() => ClaimReward();

    static FreeGift? Find(eCategory category) => FreeGift.ForAdverts.ElementAtOrDefault((int)category);

    void Refresh()
    {
        UpdateView();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FREE_AD);
    }
}
