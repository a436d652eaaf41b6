/*
 * Draws one clover buff on a cell. PopupCloverBuff binds the data with InitCell, which repaints
 * the whole cell, and then calls RefreshRemainTime on each tick, which repaints just the
 * countdown. The cell keeps the last drawn progress between repaints, so that it can tell a
 * level-up from ordinary growth and animate the bar to match.
 */
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.CloverBuffs;

/// <summary>One clover buff: its value, remaining time and progress to the next level.</summary>
public sealed class CellCloverBuff : Component
{
    const float FillSeconds = .5f;

    /// <summary>The elements shown while the buff is active, and while it is not.</summary>
    List<SceneObject> goOnIcon = null!, goOffIcon = null!;

    Label txtBuffTypeTitle = null!, txtBuffTypeValue = null!, txtSliderCounter = null!;
    Slider slider = null!;
    SceneObject goSliderMax = null!;
    SceneObject? goAdIcon = null;
    Label? txtRemainTime = null;
    Image? imgRemainTime = null;
    CloverBuffData? binededData;
    int prevProgress;

    public void InitCell(CloverBuffData data)
    {
        binededData = data;
        UpdateView();
    }

    public void UpdateView()
    {
        if (binededData is not { } buff) return;

        UpdateActiveIcon(buff);
        UpdateBuffInfo(buff);
        RefreshRemainTime();
        UpdateSlider(buff);
    }

    public void RefreshRemainTime()
    {
        long seconds = binededData?.RemainTime ?? 0;
        // Minutes are not padded and seconds are, so 125 seconds read "2:05". Zero clears the
        // text.
        txtRemainTime?.Text = seconds == 0 ? "" : $"{seconds / 60 % 60}:{seconds % 60:00}";
        imgRemainTime?.Share = (float)seconds / SpecCall.Option(eOption.CLOVER_BUFF_INIT_TIME);
    }

    public void OnClickCallAD()
    {
        if (binededData is not null) CloverBuffSystem.CallAD(binededData.Spec.buff_type);
    }

    static bool IsSpeed(CloverBuffData buff) => buff.Spec.buff_type == eCloverBuffType.TIME_SCALE;

    void UpdateActiveIcon(CloverBuffData buff)
    {
        // The speed buff's own switch can be on while the other four are not all active, so its
        // icon asks the profile whether the speed-up applies.
        bool isOn = IsSpeed(buff) ? PDManager.Data.Profile.IsActiveTimeSpeed() : buff.IsActiveBuff;
        goOnIcon.ShowAll(isOn);
        goOffIcon.ShowAll(!isOn);
        goAdIcon?.SetActive(!buff.IsFirstProgress());
    }

    void UpdateBuffInfo(CloverBuffData buff)
    {
        var row = buff.Spec;
        txtBuffTypeTitle.Text = $"{"Common_Level".Localize(buff.Level)} {$"CloverBuff_{row.buff_type}".Localize()}";
        // The value has two scales: for speed 15000 gives "1.5", for the others 1250 gives
        // "+12.5%".
        txtBuffTypeValue.Text = IsSpeed(buff)
            ? "x" + "CloverBuff_Time_Description".Localize($"{row.buff_value / 10000.0:0.0}")
            : $"+{row.buff_value * .01:0.#}%";
    }

    void UpdateSlider(CloverBuffData buff)
    {
        // Progress that drops to 0 from above 0 counts as a level gained: going from 4 to 0 fills
        // the bar to its end and then empties it. The test has to come before prevProgress is
        // overwritten.
        bool isMax = buff.IsMaxLevel(), hasGrown = prevProgress > 0 && buff.Progress == 0;
        prevProgress = buff.Progress;
        goSliderMax.SetActive(isMax);
        txtSliderCounter.Text = isMax ? "Common_Max".Localize() : $"{buff.Progress}/{buff.Spec.req_value}";
        // A tween still running from the last repaint would go on overwriting the value set below.
        Tweens.KillOf(slider);
        if (isMax) slider.Value = 1;
        else if (hasGrown) FillTo(1).OnDone(() => slider.Value = 0);
        else FillTo((float)buff.Progress / buff.Spec.req_value);
    }

    // Real time, because the tutorial shows this cell while the game is paused.
    Tween FillTo(float share) =>
        Tweens.Number(slider, slider.Value, share, FillSeconds, static (gauge, value) => gauge.Value = value).RealTime();
}
