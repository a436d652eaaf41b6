/*
 * Opens and closes a fold-out menu and routes the side buttons to popups or community links.
 * Opening and closing both pass through SetOpened, which switches the flag, the back object and
 * the touches together and kills a pending hide. Closing then plays its animation and leaves the
 * deactivation to a delayed call. NaverRounge.IsAbleCondition chooses between the board and the
 * other two links, both when the menu opens and when a link is clicked.
 */
namespace Thornvale.Game.Ui.Lobby;

/// <summary>What the side buttons of both themes share: the fold-out menu, the sky island and the community links.</summary>
public abstract class SideMenuUI : Component
{
    const string MenuTween = "OnClickMenuButton_", OpenState = "Open", CloseState = "Close";
    const float CloseTime = .5f;

    // Set by the template.
    Animator menuSet = null!;
    NaverRounge naverRounge = null!;
    SceneObject goMenuBack = null!, goDiscord = null!, goFaceBook = null!;

    public bool IsMenuOpen { get; private set; }

    public Area MenuArea => menuSet.Object.Rect!.InWorld;

    TweenId Closing => new(MenuTween, Id);

    public void OnClickPowerSave() => PopupManager.Show(ePopupType.POWER_SAVE);

    public void OnClickSkyIsland() => PopupManager.Show(ePopupType.SKY_ISLAND);

    public void OnClickNaverRounge()
    {
        if (NaverRounge.IsAbleCondition()) naverRounge.ExecuteHomeBanner();
    }

    public void OnClickDiscord()
    {
        if (!NaverRounge.IsAbleCondition()) Utils.GoToDiscord();
    }

    public void OnClickFaceBook()
    {
        if (!NaverRounge.IsAbleCondition()) Utils.GoToFaceBookForTW();
    }

    public void OnClickMenuButton()
    {
        if (IsMenuOpen) CloseMenu();
        else OpenMenu();
    }

    public void CloseOpenMenu()
    {
        if (IsMenuOpen) CloseMenu();
    }

    /// <summary>
    /// Each activation starts from the closed state, even if the component was disabled with the
    /// menu open.
    /// </summary>
    protected override void Enabled() => CloseMenu();

    protected override void Disabled()
    {
        CloseMenu();
        // CloseMenu may just have scheduled the hide, which must not fire once the component is
        // disabled.
        Tweens.Kill(Closing);
    }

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
        // Without a running animator there is no closing animation to wait for, so no hide is
        // scheduled either.
        if (!menuSet.IsRunning) return;
        menuSet.Play(CloseState);
        // The menu stays active for half a second to show its animation. Reopening it within that
        // time kills this call in SetOpened; otherwise the reopened menu would vanish.
        Tweens.Call(CloseTime, () => menuSet.Object.SetActive(false)).Id(Closing).RealTime();
    }

    void SetOpened(bool isOpened)
    {
        IsMenuOpen = isOpened;
        Tweens.Kill(Closing);
        goMenuBack.SetActive(isOpened);
        // Touches are refused from the start of the closing animation, while the menu is still
        // visible.
        menuSet.Get<Group>()!.TakesTouches = isOpened;
    }
}
