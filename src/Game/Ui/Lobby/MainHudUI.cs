using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.League;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>The side buttons of the main stage and the fold-out menu.</summary>
public sealed class MainHudUI : Component
{
    const string MenuTween = "OnClickMenuButton_", OpenState = "Open", CloseState = "Close";
    const float CloseTime = .5f;

    NaverRounge naverRounge = null!;
    bool _isMenuOpened;

    // Set by the template.
    Animator menuSet = null!;
    Rect trButtonSkyIsland = null!;
    SceneObject? goSeasonPassBtn = null;
    SceneObject? goMartialArts = null;
    SceneObject goMenuBack = null!, goDiscord = null!, goFaceBook = null!;

    public Rect TrButtonSkyIsland => trButtonSkyIsland;

    TweenId Closing => new(MenuTween, Id);

    public void OnClickQuest() => PopupManager.Show(ePopupType.QUEST);
    public void OnClickPostBox() => PopupManager.Show(ePopupType.POST_BOX);
    public void OnClickOption() => PopupManager.Show(ePopupType.OPTION);
    public void OnClickAlbum() => PopupManager.Show(ePopupType.ALBUM);
    public void OnClickCloverBuff() => PopupManager.Show(ePopupType.CLOVER_BUFF);
    public void OnClickAttendance() => PopupManager.Show(ePopupType.ATTENDANCE);
    public void OnClickFreeAds() => PopupManager.Show(ePopupType.FREE_ADS);
    public void OnClickPass() => PopupManager.Show(ePopupType.PASS);
    public void OnClickSeasonPass() => PopupManager.Show(ePopupType.SEASON_PASS);
    public void OnClickPowerSave() => PopupManager.Show(ePopupType.POWER_SAVE);
    public void OnClickRanking() => PopupManager.Show(ePopupType.RANKING);
    public void OnClickNewbieMission() => PopupManager.Show(ePopupType.NEWBIE_SPECIAL_MISSION);
    public void OnClickSkyIsland() => PopupManager.Show(ePopupType.SKY_ISLAND);
    public void OnClickPreset() => PopupManager.Show(ePopupType.PRESET);
    public void OnClickMartialArts() => MartialArtsManager.Instance!.ShowMartialArtsDungeonUI();
    public void OnClickFaceBook() => Utils.GoToFaceBookForTW();

    public void OnClickNaverRounge()
    {
        if (NaverRounge.IsAbleCondition()) naverRounge.ExecuteHomeBanner();
    }

    public void OnClickDiscord()
    {
        if (!NaverRounge.IsAbleCondition()) Utils.GoToDiscord();
    }

    public void OnClickMenuButton()
    {
        if (_isMenuOpened) CloseMenu();
        else OpenMenu();
    }

    public void CloseOpenMenu()
    {
        if (_isMenuOpened) CloseMenu();
    }

    protected override void Enabled()
    {
        CloseMenu();
        UpdateEventButton(eGameEventType.SEASON_PASS);
        UpdateMartialArtsButton();
        Subscribe(TimeManager.OnTick, UpdateMartialArtsButton);
        Subscribe(EventScheduleSystem.OnEventStart, UpdateEventButton);
        Subscribe(EventScheduleSystem.OnEventEnd, UpdateEventButton);
    }

    protected override void Disabled()
    {
        CloseMenu();
        Tweens.Kill(Closing);
    }

    void UpdateEventButton(eGameEventType type)
    {
        if (type == eGameEventType.SEASON_PASS) goSeasonPassBtn?.SetActive(EventScheduleSystem.HasOpenedEvent(type));
    }

    void UpdateMartialArtsButton() => goMartialArts?.SetActive(MartialArtsManager.State >= eMartialArtsState.JOINED);

    void OpenMenu()
    {
        SetOpened(true);
        SoundManager.PlaySFX(SFX.sfx_open_menuset);
        menuSet.Object.SetActive(true);
        menuSet.Play(OpenState);
        bool hasBoard = NaverRounge.IsAbleCondition();
        naverRounge.Object.SetActive(hasBoard);
        goDiscord.SetActive(!hasBoard && Links.Instance.Community.Length > 0);
        goFaceBook.SetActive(!hasBoard && LanguageManager.language == eLanguage.cn_t && Links.Instance.SocialPageTaiwan.Length > 0);
        InputManager.AddEscapeStack(menuSet.Object, CloseMenu);
    }

    void CloseMenu()
    {
        SetOpened(false);
        SoundManager.PlaySFX(SFX.sfx_popup_close);
        InputManager.RemoveEscapeStack(menuSet.Object);
        if (!menuSet.IsRunning) return;
        menuSet.Play(CloseState);
        Tweens.Call(CloseTime, () => menuSet.Object.SetActive(false)).Id(Closing).RealTime();
    }

    void SetOpened(bool isOpened)
    {
        _isMenuOpened = isOpened;
        Tweens.Kill(Closing);
        goMenuBack.SetActive(isOpened);
        menuSet.Get<Group>()!.TakesTouches = isOpened;
    }
}
