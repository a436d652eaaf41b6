using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Explains a dungeon on every visit until the player has closed it once.</summary>
public sealed class FirstVisitHint : SubPanel
{
    Action? onRead;

    public void ShowIf(bool isUnread, Action onRead)
    {
        this.onRead = onRead;
        Closed.Add(Read);
        if (isUnread) Open();
        else Object.SetActive(false);
    }

    public override void OnClickClose()
    {
        Hide();
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }

    void Read() => onRead?.Invoke();
}
