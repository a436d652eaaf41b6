using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>The reward roads of the three costume grades, side by side.</summary>
[Popup(ePopupType.COSTUME_TRANSCENDENCE)]
public sealed class PopupCostumeTranscendence : PopupBase
{
    CostumeTranscendenceView sView = null!, ssView = null!, sssView = null!;

    public override void Show()
    {
        base.Show();
        UpdateView();
    }

    public void UpdateView()
    {
        sView.InitData(4);
        ssView.InitData(5);
        sssView.InitData(6);
    }
}
