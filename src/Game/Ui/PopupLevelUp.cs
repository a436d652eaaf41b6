namespace Thornvale.Game.Ui;

/// <summary>Celebrates a new level. It has no look yet.</summary>
public sealed partial class PopupLevelUp : PopupBase
{
    public void SetData(int level) { }
}
