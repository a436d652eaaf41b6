using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>A toggle for an automatic battle action.</summary>
public abstract class AutoButton(Setting<bool> choice, eContentUnlockKey content, eMissionType mission) : Component
{
    const float DegreesPerFrame = .6f;

    // Set by the template.
    SceneObject goIconOn = null!, goIconOff = null!, goArrowOn = null!, goArrowOff = null!;

    /// <summary>Some battles force it on regardless of the stored choice.</summary>
    protected abstract bool IsOn { get; }

    /// <summary>Resets the choice while its content is locked, and redraws.</summary>
    public void SetButton()
    {
        if (!ContentUnlockSystem.CheckUnlocked(content)) choice.Value = false;
        bool isOn = IsOn;
        goIconOn.SetActive(isOn);
        goArrowOn.SetActive(isOn);
        goIconOff.SetActive(!isOn);
        goArrowOff.SetActive(!isOn);
        ContentUnlockSystem.CheckCondition(true);
        MissionConditionSystem.ReportMission(mission, 1);
    }

    public virtual void OnClickButton()
    {
        choice.Value = !IsOn;
        SetButton();
    }

    protected override void Enabled()
    {
        Subscribe(InGameManager.OnBattleModeChanged, SetButton);
        if (InGameManager.Battle is not null) SetButton();
    }

    protected override void Update()
    {
        if (goArrowOn.IsActiveSelf) goArrowOn.Rotation = Quaternion.Normalize(goArrowOn.Rotation * Turn.FromAngles(0, 0, -DegreesPerFrame));
    }
}
