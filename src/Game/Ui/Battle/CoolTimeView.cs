using JetBrains.Annotations;
using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Shows the remaining time of a cool-down, and nothing when it is done.</summary>
public sealed class CoolTimeView : Component
{
    // Set by the template; each is optional.
    bool isShowPoint = false;
    Label? txtTime = null;
    Image? imgFill = null;
    Slider? imgSlider = null;

    /// <summary>A clock's plate, which would stay behind empty.</summary>
    SceneObject? goClock = null;

    public CoolTimeModel? BindedCoolTime { get; private set; }

    /// <summary>The view polls the model every frame, so there is no subscription to remove.</summary>
    public void InitData(CoolTimeModel? model)
    {
        BindedCoolTime = model;
        TrackCoolTime();
    }

    /// <summary>Unbinds the model and hides the view.</summary>
    [PublicAPI]
    public void SetOff() => InitData(null);

    protected override void LateUpdate() => TrackCoolTime();

    /// <summary>Draws the model's current state.</summary>
    public void TrackCoolTime()
    {
        bool isCooling = BindedCoolTime is { Done: false };
        txtTime?.Object.SetActive(isCooling);
        imgFill?.Object.SetActive(isCooling);
        imgSlider?.Object.SetActive(isCooling);
        goClock?.SetActive(isCooling);
        if (BindedCoolTime is not { Done: false } model) return;

        float left = 1 - model.Progress;
        txtTime?.Write(model.LeftCoolTime, isShowPoint ? "0.0" : "0");
        imgFill?.Share = left;
        imgSlider?.Value = left;
    }
}
