using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Shows the time that is left of a cool-down, and nothing while none runs.</summary>
public sealed class CoolTimeView : Component
{
    // What the template sets: any of them.
    bool isShowPoint = false;
    Label? txtTime = null;
    Image? imgFill = null;
    Slider? imgSlider = null;

    public CoolTimeModel? BindedCoolTime { get; private set; }

    /// <summary>It looks at the model once a frame and holds no listener there, so nothing has to be taken back.</summary>
    public void InitData(CoolTimeModel? model)
    {
        BindedCoolTime = model;
        Draw();
    }

    protected override void LateUpdate() => Draw();

    void Draw()
    {
        bool isCooling = BindedCoolTime is { Done: false };
        txtTime?.Object.SetActive(isCooling);
        imgFill?.Object.SetActive(isCooling);
        imgSlider?.Object.SetActive(isCooling);
        if (BindedCoolTime is not { Done: false } model) return;

        float left = 1 - model.Progress;
        txtTime?.Write(model.LeftCoolTime, isShowPoint ? "0.0" : "0");
        imgFill?.Share = left;
        imgSlider?.Value = left;
    }
}
