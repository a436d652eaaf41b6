using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Profile;

/// <summary>Who plays: his hero as he is dressed now, his name, which he may change here, and his number.</summary>
public sealed class PlayerCard : Component
{
    HeroFigure figure = null!;
    Label txtNickName = null!, txtUid = null!;

    static PlayerProfile Profile => PDManager.NormalThemeData.Profile;

    public void UpdateView()
    {
        figure.Show(PlayerCostume.GetCurUsedWeapon());
        txtNickName.Text = Profile.GetUserNickName();
        txtUid.Text = $"UID: {GrpcManager.GetUserUid()}";
    }

    public void OnClickChangeNickName() => PopupManager.Show<PopupNickName>()?.SetCloseButtonActive(true);

    protected override void Enabled() => Subscribe(Profile.OnNickNameChanged, UpdateView);
}
