namespace Thornvale.Game.Ui.Popups;

/// <summary>The dim screen that counts what the battle earns while nobody looks. It has no look yet.</summary>
public sealed partial class PopupPowerSave : PopupBase
{
    public void OnCounterChanged(ePowerSaveCounterType type, long value) { }

    public void UpdateCloverBuff() { }
}
