/*
 * Opens the popup or dungeon screen behind a pressed side button, and keeps the martial arts
 * button in step with MartialArtsManager.State. LobbyUI builds this menu for the main stage and
 * destroys it when the mode changes. While enabled, the menu rechecks the state on each
 * TimeManager tick.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.League;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>The side buttons of the main stage.</summary>
public sealed class MainHudUI : SideMenuUI
{
    // Set by the template.
    Rect trButtonSkyIsland = null!;
    SceneObject? goMartialArts = null;

    [PublicAPI]
    public Rect TrButtonSkyIsland => trButtonSkyIsland;

    public void OnClickQuest() => PopupManager.Show(ePopupType.QUEST);
    public void OnClickPostBox() => PopupManager.Show(ePopupType.POST_BOX);
    public void OnClickOption() => PopupManager.Show(ePopupType.OPTION);
    public void OnClickAlbum() => PopupManager.Show(ePopupType.ALBUM);
    public void OnClickCloverBuff() => PopupManager.Show(ePopupType.CLOVER_BUFF);
    public void OnClickAttendance() => PopupManager.Show(ePopupType.ATTENDANCE);
    public void OnClickFreeAds() => PopupManager.Show(ePopupType.FREE_ADS);
    public void OnClickPass() => PopupManager.Show(ePopupType.PASS);
    public void OnClickSeasonPass() => PopupManager.Show(ePopupType.SEASON_PASS);
    public void OnClickSeasonSummer() => PopupManager.Show(ePopupType.SEASON_EVENT_SUMMER);
    public void OnClickDream() => PopupManager.Show(ePopupType.DUNGEON_DREAM);
    public void OnClickRanking() => PopupManager.Show(ePopupType.RANKING);
    public void OnClickNewbieMission() => PopupManager.Show(ePopupType.NEWBIE_SPECIAL_MISSION);
    public void OnClickMartialArts() => MartialArtsManager.Instance!.ShowMartialArtsDungeonUI();

    protected override void Enabled()
    {
        base.Enabled();
        // Sets the button at once, since the subscription below acts only from the next tick.
        UpdateMartialArtsButton();
        Subscribe(TimeManager.OnTick, UpdateMartialArtsButton);
    }

    /// <summary>
    /// Compares by enum order: JOINED and the states numbered above it show the button, lower ones
    /// hide it. If the template sets no such button, nothing happens.
    /// </summary>
    void UpdateMartialArtsButton() => goMartialArts?.SetActive(MartialArtsManager.State >= eMartialArtsState.JOINED);
}
