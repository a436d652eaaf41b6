/*
 * Draws the hero's figure, nickname and account number. UpdateView redraws them together, when
 * called from outside or when the nickname changes while the card is enabled.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Profile;

/// <summary>The hero's figure, the nickname with its change button, and the account number.</summary>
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

    /// <summary>
    /// Show may return null, and then there is no close button to switch on.
    /// </summary>
    public void OnClickChangeNickName() => PopupManager.Show<PopupNickName>()?.SetCloseButtonActive(true);

    protected override void Enabled() => Subscribe(Profile.OnNickNameChanged, UpdateView);
}
