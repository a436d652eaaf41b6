/*
 * Shows a level-up panel for three seconds of game time, or a notice in its place while something
 * else occupies the screen. Update makes that choice each frame and keeps the speech area reserved
 * only while the panel is visible.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Announces a new player level without blocking input.</summary>
[Popup(ePopupType.LEVELUP, Order = PopupOrder.LevelUp, IsCounted = false)]
public sealed class PopupLevelUp : PopupBase
{
    /// <summary>In game time.</summary>
    const float Seconds = 3;

    Label txtLevel = null!, txtNotice = null!;
    SceneObject goNotice = null!;

    public void SetData(int level)
    {
        txtLevel.Text = level.ToString();
        txtNotice.TextLocalize("PopupLevelUp_Notice", level);
        InGameManager.Hero?.Shine(ePoolFXType.FX_LevelUp);
    }

    protected override void Enabled() => CloseAfter(Pause.Seconds(Seconds));

    protected override void Disabled()
    {
        base.Disabled();
        // Update no longer runs once the popup is disabled, so the area would stay reserved.
        SpeechDirector.Reserved = Area.None;
    }

    protected override void Update()
    {
        // This popup is not counted in StackCount, so it doesn't hide its own panel.
        bool isInWay = UnitSpawner.Boss is not null || PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed || LobbyUI.IsMenuOpen
            || InGameUI.CutScene is { CoversFight: true };
        goNotice.SetActive(isInWay);
        rtContent!.Object.SetActive(!isInWay);
        SpeechDirector.Reserved = isInWay ? Area.None : rtContent.InWorld;
    }
}
