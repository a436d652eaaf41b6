using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Ui.Passes;

/// <summary>Stands in the paid column of a pass row whose reward is a costume of the player's choice.</summary>
public sealed class CellPass_CostumeSlot : Component
{
    SceneObject goComplete = null!, goDimmed = null!, goLock = null!, goRewardButton = null!;

    /// <summary>Captured at the click, because the row may be recycled before the player has chosen.</summary>
    PassData? choosingFor;

    public PassData? bindData { get; private set; }

    public void SetData(PassData step) => bindData = step;

    public void SetComplete(bool isOn) => goComplete.SetActive(isOn);

    public void SetDimmed(bool isOn) => goDimmed.SetActive(isOn);

    public void SetLock(bool isOn) => goLock.SetActive(isOn);

    public void SetRewardButton(bool isOn) => goRewardButton.SetActive(isOn);

    public void OnClickReward()
    {
        choosingFor = bindData;
        CostumeChoice.Open(OnRewardComplete);
    }

    public void OnClickDetail() => CostumeChoice.Preview();

    public void OnRewardComplete()
    {
        SetRewardButton(false);
        PassScreens.MarkCostumeTaken(choosingFor!, SPRType.Paid);
    }
}
