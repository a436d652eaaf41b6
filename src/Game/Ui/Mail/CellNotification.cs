/*
 * Shows one notice and, on a tap, records it as read and opens its detail popup. Init has to come
 * first, because the other methods read the notice that it binds.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Mail;

/// <summary>A notice in the list. A tap opens it and marks it as read.</summary>
public sealed class CellNotification : Component
{
    Label txtTitle = null!, txtxDescription = null!;
    SceneObject goRedDot = null!;
    SpecNotification _binededData = null!;

    public void Init(SpecNotification notice)
    {
        _binededData = notice;
        UpdateView();
    }

    public void UpdateView()
    {
        txtTitle.TextLocalize(_binededData.title_key);
        string description = _binededData.desc_key!.Localize();
        // The time takes a line of its own above the description, and is left out when empty.
        txtxDescription.Text = string.IsNullOrEmpty(_binededData.update_time) ? description : $"{_binededData.update_time}\n{description}";
        UpdateRedDot();
    }

    public void UpdateRedDot() => goRedDot.SetActive(PDManager.Data.Profile.listNoti_NotRead.Contains(_binededData));

    public void OnClickViewDetail()
    {
        PDManager.Data.Profile.AddReadNoti(_binededData.id);
        PopupManager.Show<PopupNotification>()?.Init(_binededData);
        // The dot is derived from the unread list, which AddReadNoti is meant to have changed by
        // now.
        UpdateRedDot();
    }
}
