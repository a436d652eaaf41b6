/*
 * Compares the player's account with the one that already owns the chosen sign-in. Show stores the
 * sign-in, fills both columns and opens the panel. Keeping the current account just closes it,
 * while choosing the other asks for confirmation and then passes the stored sign-in to
 * LogInManager.
 */
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Options;

/// <summary>Shown when a sign-in belongs to another account: compares both and lets the player choose one.</summary>
public sealed class PopupOptionSelectAccount : SubPanel
{
    AccountColumn current = null!, linked = null!;
    /// <summary>
    /// Kept from Show until Confirm, because the dialog's callback takes no arguments.
    /// </summary>
    AuthPlatform _authPlatform;
    string _authId = "";

    public void Show(AuthPlatform authPlatform, string authId, CompareData data)
    {
        (_authPlatform, _authId) = (authPlatform, authId);
        GuestData();
        PlatformData(data);
        Open();
    }

    /// <summary>Fills the current account's column. In the dream theme the current data holds a blank profile, so it is not used.</summary>
    public void GuestData()
    {
        var own = PDManager.NormalThemeData;
        current.Show(own.Profile.GetUserNickName(), own.Level.Level, own.Stage.BestStage, own.Currency.GetAmount(eCurrencyType.GEM),
            own.Currency.GetAmount(eCurrencyType.COSTUME_SUMMON_TICKET), own.Profile.LastLoginTimeSecond);
    }

    public void PlatformData(CompareData data) =>
        linked.Show(data.NickName, data.Level, data.Stage, data.Jewel, data.TicketCostume, data.LastLoginTimeSecond);

    /// <summary>
    /// Nothing has been linked at this point, so keeping the current account needs no undoing.
    /// </summary>
    public void OnClickGuestAccount() => Hide();

    public void OnClickPlatformAccount()
    {
        var otherPlatform = _authPlatform == AuthPlatform.Google ? AuthPlatform.Apple : AuthPlatform.Google;
        // The current account counts as kept only on iOS, with no guest login and with the other
        // platform signed in, as that sign-in still leads back to it. Someone signed in with Apple
        // who picks a Google account there gets the switch text. In the other cases the guest
        // warning appears and the dialog is grave.
        bool isCurrentKept = StorePlatform.IsIos && !GrpcManager.Instance.IsLoggedIn(AuthPlatform.Guest) && GrpcManager.Instance.IsLoggedIn(otherPlatform);
        var (title, desc, yes) = isCurrentKept
            ? ("PopupOption_Switch_Platform_Title", "PopupOption_Switch_Platform_Desc", "PopupOption_Select_Switch")
            : ("PopupOption_LogOut_Guest_Title", "PopupOption_LogOut_Common_Desc_GuestWarning", "PopupOption_LogOut_Guest_Yes");
        PopupCommon.Ask(title.Localize(), desc.Localize(), "Common_Cancel".Localize(), yes.Localize(), Confirm, isGrave: !isCurrentKept);
    }

    public void Confirm() => _ = LogInManager.TryChangePlatform(_authPlatform, _authId);

    sealed class AccountColumn
    {
        Label txtNickName = null!, txtLevel = null!, txtStage = null!, txtJewel = null!, txtTicket = null!, txtLogin = null!;

        /// <param name="lastLogin">In seconds of the game's clock.</param>
        public void Show(string nickName, int level, int stage, long gems, long tickets, long lastLogin)
        {
            txtNickName.Text = nickName;
            (txtLevel.Text, txtStage.Text, txtJewel.Text, txtTicket.Text) = ($"{level}", $"{stage}", $"{gems}", $"{tickets}");
            // The separators are quoted because a bare "/" or ":" would be replaced by those of
            // the device's culture. Month and day have no leading zero, but hour 7 prints as 07.
            txtLogin.Text = $"{lastLogin.ToDateTime():yyyy'/'M'/'d HH':'mm':'ss}";
        }
    }
}
