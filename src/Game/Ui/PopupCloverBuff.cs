namespace Thornvale.Game.Ui;

/// <summary>The clover's leaves and their times. It has no look yet.</summary>
public sealed partial class PopupCloverBuff : PopupBase
{
    public void UpdateView() { }
}
