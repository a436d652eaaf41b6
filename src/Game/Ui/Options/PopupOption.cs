/*
 * Switches between the game and account pages with two tabs. _viewType holds the current page and
 * is what Remembered hands out and takes back, and UpdateView activates that page and fills it.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Options;

/// <summary>The game and account settings. Reopens on the last shown page.</summary>
[Popup(ePopupType.OPTION)]
public sealed class PopupOption : PopupBase
{
    public enum eOptionViewType { GAME_SETTING = 0, ACCOUNT_SETTING = 1 }

    TabGroup tabGroup = null!;
    PopupOptionGameSetting gameSettingView = null!;
    PopupOptionAccountSetting accountSettingView = null!;
    eOptionViewType _viewType;

    protected internal override object? Remembered { get => _viewType; set => _viewType = (eOptionViewType)value!; }

    public override void Show()
    {
        base.Show();
        // Selects without raising the tab event. UpdateView is called directly below, because
        // OnTabSelectEvent would return early for the page already stored in _viewType.
        tabGroup.SelectQuietly((int)_viewType);
        accountSettingView.HideSubView();
        _ = UpdateView();
    }

    public void OnTabSelectEvent(int idx)
    {
        // Clicking the open tab again must not reload its page, which for the account page can
        // mean a server request.
        if (idx == (int)_viewType) return;
        _viewType = (eOptionViewType)idx;
        _ = UpdateView();
    }

    public async GameTask UpdateView()
    {
        gameSettingView.Object.SetActive(_viewType == eOptionViewType.GAME_SETTING);
        accountSettingView.Object.SetActive(_viewType == eOptionViewType.ACCOUNT_SETTING);
        if (_viewType == eOptionViewType.GAME_SETTING) gameSettingView.Init();
        else await accountSettingView.Refresh();
    }
}
