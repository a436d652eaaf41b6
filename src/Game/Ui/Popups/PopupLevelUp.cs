namespace Thornvale.Game.Ui.Popups;

/// <summary>Celebrates a new level. It has no look yet.</summary>
public sealed partial class PopupLevelUp : PopupBase
{
    public void SetData(int level) { }
}
