/*
 * Runs the account page, from the profile card to sign-in and coupon entry. Refresh draws the
 * local state through Init and then redraws the buttons after a server check. Google and Apple
 * sign-ins both end in Link, which either links the sign-in, or opens selectAccount if another
 * account already uses it. Redeem checks a coupon's type before it requests the reward.
 */
using JetBrains.Annotations;
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Mail;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Profile;

namespace Thornvale.Game.Ui.Options;

/// <summary>The account page: profile, linking, log-out, deletion and coupons.</summary>
public sealed class PopupOptionAccountSetting : Component
{
    const string CouponSwitch = "ios_coupon_visible_version", OwnCoupon = "KWY", GeneralCoupon = "QVEX";

    PlayerCard card = null!;
    SceneObject goButtonLogInGoogleOn = null!, goButtonLogInGoogleOff = null!, goInfoLinkedReward = null!;
    SceneObject goCoupon = null!, goButtonRestoreIAP = null!;
    Label textLinkedReward = null!, txtKind = null!;
    InputField couponInputField = null!;
    PopupOptionSelectAccount selectAccount = null!;
    PopupOptionAccountRemove accountRemoveView = null!;

    static bool HasGoogle => GrpcManager.Instance.IsLoggedIn(AuthPlatform.Google);
    static bool IsLinked => HasGoogle || GrpcManager.Instance.IsLoggedIn(AuthPlatform.Apple);

    /// <summary>Shows the local state, then refreshes it from the server: the account may have been linked elsewhere.</summary>
    public async GameTask Refresh()
    {
        Init();
        // Only a Google link skips the server check. An account linked with Apple alone still
        // asks, since Google may have been added elsewhere.
        if (HasGoogle) return;
        await NetworkManager.RequestPlatform(static async grpc =>
        {
            await grpc.ValidAuthInfoAsync();
            return true;
        });
        // Redrawn because the check may have changed the login state that Init showed.
        UpdatePlatformButtons();
    }

    public void Init()
    {
        UpdateProfile();
        UpdatePlatformButtons();
        HideSubView();
        goButtonRestoreIAP.SetActive(false);
        // With the switch present, the coupon field is hidden only on iOS builds newer than the
        // given version. If it says 120, iOS build 121 hides the field, while build 120 and other
        // stores show it. A value that is no number hides nothing.
        goCoupon.SetActive(GrpcManager.Instance.ConfigParams.TryGetValue(CouponSwitch, out string? lastVersion)
            ? !(StorePlatform.IsIos && int.TryParse(lastVersion, out int last) && Utils.GetGameVersion() > last)
            : StorePlatform.IsIos);
    }

    public void UpdateProfile() => card.UpdateView();

    public void HideSubView()
    {
        selectAccount.Hide();
        accountRemoveView.Hide();
    }

    public void OnClickGoogleLogin()
    {
        if (HasGoogle) return;
        PopupManager.ShowHardLoading();
        // The loading screen stays up until the finally block in Link removes it.
        _ = Link(AuthPlatform.Google, LogInManager.TryGetGoogleUserID);
    }

    [PublicAPI]
    public void OnCLickAppleLogin()
    {
        if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Apple)) return;
        PopupManager.ShowHardLoading();
        // Apple's result comes through a callback instead of a task, so Link and the end of the
        // loading screen wait for OnGetAppleAuthID.
        LogInManager.TryGetAppleUserID(OnGetAppleAuthID);
    }

    /// <summary>
    /// Wraps the result that has already arrived in a function, so that Apple can share Link with
    /// Google. A false result ends in Link too, which still removes the loading screen.
    /// </summary>
    public void OnGetAppleAuthID(bool result, string authId) => _ = Link(AuthPlatform.Apple, () => new((result, authId)));

    public void OnClickLogOut()
    {
        // An unlinked guest gets the warning text and a grave dialog, because no Google or Apple
        // sign-in leads back to the account.
        var (title, desc, yes) = IsLinked
            ? ("PopupOption_LogOut_Common_Title", "PopupOption_LogOut_Common_Desc", "PopupOption_LogOut_Common_Yes")
            : ("PopupOption_LogOut_Guest_Title", "PopupOption_LogOut_Common_Desc_GuestWarning", "PopupOption_LogOut_Guest_Yes");
        PopupCommon.Ask(title.Localize(), desc.Localize(), "PopupOption_LogOut_Common_No".Localize(), yes.Localize(),
            static () => _ = LogInManager.LogOut(), "interface/icons/account", isGrave: !IsLinked);
    }

    public void OnClickDeleteAccount() => accountRemoveView.Show();

    public void OnClickSupport() => HelpshiftManager.Instance?.ShowFAQs();

    public void OnClickSendCouponReward() => _ = Redeem(couponInputField.Text);

    public async GameTask OnClickRestoreIAP()
    {
        if (!StorePlatform.IsIos) return;
        PopupManager.ShowHardLoading();
        await Guard.Run("Restoring purchases", IAPManager.RestoreIAP);
        PopupManager.HideHardLoading();
        PopupManager.ShowToast("PopupOption_RestoreIAP_Toast".Localize());
    }

    public void UpdatePlatformButtons()
    {
        txtKind.TextLocalize(IsLinked ? "PopupOption_Account_Linked" : "PopupOption_Account_Guest");
        // "On" is the button that can still be pressed to log in, so it shows while Google is not
        // linked. "Off" takes its place afterwards.
        goButtonLogInGoogleOn.SetActive(!HasGoogle);
        goButtonLogInGoogleOff.SetActive(HasGoogle);
        goInfoLinkedReward.SetActive(!IsLinked);
        textLinkedReward.Text = SpecCall.Option(eOption.PLATFORM_LOGIN_GEM_REWARD).ToString();
    }

    /// <summary>Ends the hard loading that the caller has started.</summary>
    async GameTask Link(AuthPlatform platform, Func<GameTask<(bool, string)>> signIn)
    {
        // The finally block covers the early returns and exceptions too, so the loading screen
        // cannot stay behind on those paths.
        try
        {
            var (isSignedIn, authId) = await signIn();
            // Without a reply it is unknown whether another account uses this sign-in, so do not link.
            if (!isSignedIn || await NetworkManager.RequestCompareAuthId(authId) is not { } answer) return;
            // A Uid of 0 or missing CompareData means that no other account holds this sign-in.
            // Otherwise nothing is linked yet, and the player chooses in selectAccount.
            if (answer.CompareData is { Uid: not 0 } other)
            {
                selectAccount.Show(platform, authId, other);
                return;
            }
            await LogInManager.AddOrUpdateAuthInfoAsync(platform, authId);
        }
        finally
        {
            PopupManager.HideHardLoading();
        }
        // Reached only after the linking call, not from the early returns. Success is read from
        // the login state, so a link that did not take effect shows no toast, but the page is
        // still redrawn.
        if (GrpcManager.Instance.IsLoggedIn(platform)) PopupManager.ShowToast("PopupOption_LogInSuccess".Localize());
        Init();
    }

    /// <summary>The reward arrives by mail.</summary>
    static async GameTask Redeem(string code)
    {
        var (isKnown, coupon) = await NetworkManager.RequestCouponCheckType(code);
        if (!isKnown)
        {
            PopupManager.ShowToast("PopupOption_Coupon_Toast_INVALID_COUPON".Localize());
            return;
        }
        // A coupon of any other type sends no request and counts as not sent.
        bool isSent = coupon!.Type switch
        {
            OwnCoupon => await NetworkManager.RequestKwyCouponReward(code),
            GeneralCoupon => await NetworkManager.RequestNormalCouponReward(code),
            _ => false,
        };
        if (!isSent) return;
        PopupManager.ShowToast("PopupOption_Coupon_Toast_SUCCESS".Localize());
        // The badge matters only once the player has unlocked the mailbox.
        if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.MAILBOX))
            await Mailbox.UpdateBadge();
    }
}
