using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Profile;

/// <summary>The player and the best that he has done.</summary>
[Popup(ePopupType.PROFILE)]
public sealed class PopupProfile : PopupBase
{
    TabGroup _tabGroup = null!;
    ProfileView _profileView = null!;

    public override void Show()
    {
        base.Show();
        _tabGroup.SelectQuietly(0);
        _profileView.UpdateView();
    }

    public void OnClickSetting()
    {
        OnClickClose();
        PopupManager.Show(ePopupType.OPTION);
    }
}
