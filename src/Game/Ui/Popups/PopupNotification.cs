/*
 * Binds an announcement to the labels and scrolls its text back to the start.
 */
namespace Thornvale.Game.Ui.Popups;

/// <summary>Shows one announcement.</summary>
[Popup(ePopupType.NOTIFICATION)]
public sealed class PopupNotification : PopupBase
{
    ScrollView rtScroll = null!;
    Label txtTitle = null!, txtDesc = null!, txtDate = null!;
    SpecNotification? _binededData;

    public void Init(SpecNotification spec)
    {
        _binededData = spec;
        UpdateView();
    }

    public void UpdateView()
    {
        if (_binededData is not { } spec) return;

        txtTitle.TextLocalize(spec.title_key);
        txtDesc.TextLocalize(spec.desc_key);
        txtDate.Text = spec.update_time ?? "";
        // The new texts can change the content's size, so the layout comes first; stopping the
        // scroll keeps leftover motion from shifting the reset position.
        Utils.ForceLayoutRebuild(rtScroll.Content);
        rtScroll.Stop();
        rtScroll.Position = Vector2.Zero;
    }
}
