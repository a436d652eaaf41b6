/*
 * Turns a click on each building into a sound and a popup. Handlers that need no more than a popup
 * type share Enter, while the guild has an entry method of its own.
 */
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.SkyIsland;

/// <summary>The hub of the sky island. Each building opens its popup over it.</summary>
[Popup(ePopupType.SKY_ISLAND)]
public sealed class PopupSkyIsland : PopupBase
{
    public void OnClickMeditationMiniGame() => Enter(ePopupType.MEDITATION_MINIGAME);

    public void OnClickMeditation() => Enter(ePopupType.MEDITATION);

    public void OnClickGuardianGrowth() => Enter(ePopupType.GUARDIAN_GROWTH);

    public void OnClickDispatch() => Enter(ePopupType.DISPATCH);

    public void OnClickRelic() => Enter(ePopupType.RELIC);

    public void OnClickGuild()
    {
        SoundManager.PlayClick();
        // The task is not awaited, so the click handler returns before the guild's entry has
        // finished.
        _ = PopupGuild.Enter();
    }

    public override void OnClickClose()
    {
        SoundManager.PlayClick();
        base.OnClickClose();
    }

    static void Enter(ePopupType type)
    {
        SoundManager.PlayClick();
        PopupManager.Show(type);
    }
}
