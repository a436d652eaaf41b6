/*
 * Switches between two views by tab index. Selecting a tab stores the index, activates the
 * matching view and makes it update itself. The index leaves and returns through Remembered, so
 * Show can select the last tab again.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Mail;

/// <summary>The mailbox, with a tab for posts and one for notices. It remembers its tab.</summary>
[Popup(ePopupType.POST_BOX)]
public sealed class PopupPostBox : PopupBase
{
    const int Posts = 0, Notices = 1;

    UCTabGroup tabGroup = null!;
    PostPostBoxView postView = null!;
    PostAnnounceView announceView = null!;
    int _selectedIdx;

    public static PopupReward? ShowRewards(List<RewardData> rewards)
    {
        SoundManager.PlaySFX(SFX.sfx_mail_open);
        var popup = PopupManager.Show<PopupReward>();
        // The popup may be null, in which case the caller gets null and must allow for it.
        popup?.SetNormalCellData(rewards);
        return popup;
    }

    /// <summary>
    /// The value is unboxed as an int, so null or another type would throw.
    /// </summary>
    protected internal override object? Remembered { get => _selectedIdx; set => _selectedIdx = (int)value!; }

    public override void Show()
    {
        base.Show();
        // Added before the selection below, so that the first tab already reaches SeletTab.
        tabGroup.OnTabSelectEvent.Add(SeletTab);
        tabGroup.Select(_selectedIdx);
    }

    public void SeletTab(int idx)
    {
        _selectedIdx = idx;
        postView.Object.SetActive(idx == Posts);
        announceView.Object.SetActive(idx == Notices);
        if (idx == Posts) postView.UpdateView();
        else if (idx == Notices) announceView.UpdateView();
    }
}
