namespace Thornvale.Game.Ui;

/// <summary>The dim screen. It has no look yet.</summary>
public sealed partial class PopupPowerSave : PopupBase
{
    public void UpdateCloverBuff() { }
}
