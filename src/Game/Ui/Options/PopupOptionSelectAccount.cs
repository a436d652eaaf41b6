using Thornvale.Game.App;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Options;

/// <summary>The sign-in belongs to another account: the player sees both and chooses with which to go on.</summary>
public sealed class PopupOptionSelectAccount : OptionSubPanel
{
    AccountColumn current = null!, linked = null!;
    AuthPlatform _authPlatform;
    string _authId = "";

    public void Show(AuthPlatform authPlatform, string authId, CompareData data)
    {
        (_authPlatform, _authId) = (authPlatform, authId);
        var own = PDManager.Data;
        current.Show(own.Profile.GetUserNickName(), own.Level.Level, own.Stage.BestStage, own.Currency.GetAmount(eCurrencyType.GEM),
            own.Currency.GetAmount(eCurrencyType.COSTUME_SUMMON_TICKET), own.Profile.LastLoginTimeSecond);
        linked.Show(data.NickName, data.Level, data.Stage, data.Jewel, data.TicketCostume, data.LastLoginTimeSecond);
        Object.SetActive(true);
    }

    public void OnClickGuestAccount() => Hide();

    public void OnClickPlatformAccount() => PopupCommon.Ask("PopupOption_LogOut_Guest_Title".Localize(),
        "PopupOption_LogOut_Common_Desc_GuestWarning".Localize(), "Common_Cancel".Localize(), "PopupOption_LogOut_Guest_Yes".Localize(),
        Confirm, isGrave: true);

    public void Confirm() => _ = LogInManager.TryChangePlatform(_authPlatform, _authId);

    sealed class AccountColumn
    {
        Label txtNickName = null!, txtLevel = null!, txtStage = null!, txtJewel = null!, txtTicket = null!, txtLogin = null!;

        /// <param name="lastLogin">In seconds of the game's clock.</param>
        public void Show(string nickName, int level, int stage, long gems, long tickets, long lastLogin)
        {
            txtNickName.Text = nickName;
            (txtLevel.Text, txtStage.Text, txtJewel.Text, txtTicket.Text) = ($"{level}", $"{stage}", $"{gems}", $"{tickets}");
            txtLogin.Text = $"{lastLogin.ToDateTime():yyyy'/'M'/'d HH':'mm':'ss}";
        }
    }
}
