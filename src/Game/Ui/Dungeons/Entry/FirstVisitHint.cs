using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Explains a dungeon on every visit until the player has closed it once.</summary>
public sealed class FirstVisitHint : SubPanel
{
    Action? onRead;

    public void ShowIf(bool isUnread, Action onRead)
    {
        this.onRead = onRead;
        if (isUnread) Open();
        else Object.SetActive(false);
    }

    public override void OnClickClose()
    {
        // Not after the closing animation, which ends early if the player also closes the popup.
        onRead?.Invoke();
        Hide();
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }
}
