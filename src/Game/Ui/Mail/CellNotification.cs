using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Mail;

/// <summary>The beginning of a notice. A tap opens it and marks it as read.</summary>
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
        string firstParagraph = _binededData.desc_key!.Localize().Split('\n')[0];
        txtxDescription.Text = string.IsNullOrEmpty(_binededData.update_time) ? firstParagraph : $"{_binededData.update_time}\n{firstParagraph}";
        UpdateRedDot();
    }

    public void UpdateRedDot() => goRedDot.SetActive(PDManager.Data.Profile.listNoti_NotRead.Contains(_binededData));

    public void OnClickViewDetail()
    {
        PDManager.Data.Profile.AddReadNoti(_binededData.id);
        PopupManager.Show<PopupNotification>()?.Init(_binededData);
        UpdateRedDot();
    }
}
