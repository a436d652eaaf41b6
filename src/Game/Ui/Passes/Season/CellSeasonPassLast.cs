/*
 * Draws the gift cell from the state of the season pass and claims its boxes on a tap. The cell
 * subscribes to nothing, so Init must run again after a change, which SeasonPassPassView does each
 * time it hands the cell to its list.
 */
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Passes;

namespace Thornvale.Game.Ui.Passes;

/// <summary>The cell behind the season's last level, where further experience turns into gift boxes.</summary>
public sealed class CellSeasonPassLast : Component
{
    SceneObject goOn = null!, goLock = null!, goBarOn = null!, goReward = null!;
    Label txtSlider = null!, txtNotiCount = null!, txtRewardDesc = null!;
    Slider slider = null!;

    static PlayerSeasonPass Pass => PDManager.Data.SeasonPass;

    public void Init()
    {
        Object.SetActive(!Pass.IsOldPassSystem());
        goLock.SetActive(!Pass.IsMaxLevel());
        goOn.SetActive(Pass.IsMaxLevel());
        goBarOn.SetActive(Pass.IsMaxLevel());

        var (count, rest) = Pass.GetGiftPoint();
        txtNotiCount.Text = $"{count}";
        goReward.SetActive(count > 0);
        txtRewardDesc.Object.SetActive(count == 0);
        slider.Max = SpecCall.Option(eOption.SEASON_PASS_GIFT_POINT);
        slider.Value = rest;
        // Reads the slider back, so Max and Value must be set first. A rest of 40 with a Max of
        // 100 reads 40/100.
        txtSlider.Text = $"{slider.Value}/{slider.Max}";
    }

    public void OnClickReward() => _ = TryGetReward();

    public async GameTask TryGetReward()
    {
        // Counts the boxes again at the tap, so that without a full one nothing is requested.
        if (Pass.GetGiftPoint().Boxes < 1) return;
        await SeasonPassSystem.SeasonPassGiftReward();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_SEASON);
    }
}
