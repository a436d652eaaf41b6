namespace Thornvale.Game.Ui.Popups;

/// <summary>Celebrates a new level, and keeps nobody from playing on.</summary>
[Popup(ePopupType.LEVELUP, Order = PopupOrder.LevelUp, IsCounted = false)]
public sealed class PopupLevelUp : PopupBase
{
    /// <summary>Of game time.</summary>
    const float Seconds = 3;

    Label txtLevel = null!;

    public void SetData(int level) => txtLevel.Text = level.ToString();

    protected override void Enabled() => CloseAfter(Pause.Seconds(Seconds));
}
