/*
 * Switches between the profile page and the fox grade page. Opening and tab changes both go
 * through OnSelectTabEvent, which stores the index before UpdateView activates one page and
 * refreshes only that one.
 */
using Thornvale.Game.Ui.FoxGrades;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Profile;

/// <summary>The player's records and fox grade.</summary>
[Popup(ePopupType.PROFILE)]
public sealed class PopupProfile : PopupBase
{
    const int ProfileTab = 0, GradeTab = 1;

    TabGroup _tabGroup = null!;
    ProfileView _profileView = null!;
    FoxGradeView _gradeView = null!;
    int _selectedTabType;

    public override void Show()
    {
        base.Show();
        // Opening starts on the profile tab, whichever tab was selected before.
        _tabGroup.SelectQuietly(ProfileTab);
        OnSelectTabEvent(ProfileTab);
    }

    public void OnSelectTabEvent(int idx)
    {
        _selectedTabType = idx;
        UpdateView();
    }

    public void UpdateView()
    {
        _profileView.Object.SetActive(_selectedTabType == ProfileTab);
        _gradeView.Object.SetActive(_selectedTabType == GradeTab);
        if (_selectedTabType == GradeTab) _gradeView.UpdateView();
        else _profileView.UpdateView();
    }
}
