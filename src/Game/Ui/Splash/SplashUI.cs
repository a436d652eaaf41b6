/*
 * Leads the player from start-up into the game. Init runs the steps in order: loading, login,
 * player data, terms and the touch area, each waiting for state kept in SplashManager,
 * LogInManager or the profile. The button handlers change that state meanwhile: a login through
 * TryLogin lets Init pass IsAuthDone, and OnClickTermsAgree sets the flag that the terms step
 * waits for. EnterGame closes the sequence with a fade.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.App;
using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Splash;

/// <summary>The splash screen: loading progress, login buttons, terms and the area that enters the game.</summary>
public sealed class SplashUI : GameObjectSingleton<SplashUI>
{
    const float FadeTime = .3f;
    const string ReviewedVersionKey = "ios_coupon_visible_version";

    /// <summary>
    /// Every wait in this class takes this token, so destroying the screen ends them.
    /// </summary>
    readonly CancellationTokenSource _cts = new();

    SplashLoadingBar loadingBar = null!;
    SceneObject goTouchBar = null!, goButtonLoginGuest = null!, goButtonLoginGoogle = null!, goButtonLoginAdmin = null!;
    SceneObject goTermsPanel = null!, goTermsAgreeOn = null!, goTermsAgreeOff = null!;
    Image goBlackOut = null!;
    Label txtVersion = null!, txtUid = null!;

    /// <summary>
    /// The property is static and outlives the screen; the registered callback puts it back to
    /// true.
    /// </summary>
    static SplashUI() => StaticState.ResetBy(static () => CanShowGoogleLoginButton = true);

    /// <summary>False on iOS for a version that the store has not reviewed yet. The button does not depend on it.</summary>
    public static bool CanShowGoogleLoginButton { get; private set; } = true;

    /// <summary>True while the screen fades out to enter the game.</summary>
    public bool IsLeaving => goBlackOut.Object.IsActiveSelf;

    /// <summary>
    /// One stored login on any of the three platforms is enough to keep the buttons hidden.
    /// </summary>
    static bool HasStoredLogin => Array.Exists([AuthPlatform.Guest, AuthPlatform.Google, AuthPlatform.Apple], GrpcManager.Instance.IsLoggedIn);

    public async GameTask Init()
    {
        SoundManager.PlayBGM(BGM.bgm_splash);
        DisableLoginButtons();
        // Runs beside the steps below, as the UID may become known at any point among them.
        _ = CheckUserUid();
        loadingBar.Init();
        // Waits for the bar's animation, not just for the progress value, so the bar is seen to
        // fill before it goes.
        await Wait.Until(() => loadingBar.IsDone, _cts.Token);
        HideLoadingBar();

        await Wait.Until(static () => SplashManager.IsReady, _cts.Token);
        if (!HasStoredLogin)
        {
            CheckCanShowGoogleLoginButton();
            EnableLoginButtons();
        }
        // With the buttons shown, this lasts until a login succeeds; a failed attempt can be
        // repeated.
        await Wait.Until(static () => LogInManager.IsAuthDone, _cts.Token);
        DisableLoginButtons();
        await Wait.Until(static () => SplashManager.IsPlayerDataLoadDone, _cts.Token);
        AdNetworkManager.AdNetworkInit();

        // The profile is read only after the player data has loaded. The terms are asked for only
        // under country code KR; elsewhere the flag stays as it is.
        if (!PDManager.Data.Profile.TermsAgree && LanguageManager.GetCountryCode() == "KR")
        {
            SetActiveTerms(true);
            await Wait.Until(static () => PDManager.Data.Profile.TermsAgree, _cts.Token);
        }
        txtVersion.Text = $"APP VER. {Application.Version}  |  SPEC VER. {GrpcManager.Instance.SpecVersion} | REAL";
        goTouchBar.SetActive(true);
        LogManager.PROGRESS(1);
    }

    public void OnClickGuestLogin()
    {
        if (PopupManager.Show<PopupGuestLoginConfirm>() is not { } popup) return;
        popup.SetMessage("SplashUI_Guest_Login_Confirm_Desc_1".Localize());
        // Set at each showing, so the answer goes to this screen. A refusal does nothing and
        // leaves the buttons for another choice.
        popup.OnResultEvent = isConfirmed =>
        {
            if (isConfirmed) TryGuestLogin();
        };
        SoundManager.PlayClick();
    }

    public void TryGuestLogin() => _ = TryLogin(LogInManager.LoginGuest);

    public void OnClickGoogleLogin()
    {
        SoundManager.PlayClick();
        _ = TryLogin(LogInManager.LoginGoogle);
    }

    [PublicAPI]
    public void OnClickAppleLogin()
    {
        SoundManager.PlayClick();
        _ = TryLogin(LogInManager.LoginApple);
    }

    public static void CheckCanShowGoogleLoginButton()
    {
        // On other platforms, or without the key, the flag keeps its value.
        if (Application.Platform != RuntimePlatform.IPhonePlayer || !GrpcManager.Instance.ConfigParams.TryGetValue(ReviewedVersionKey, out string? text)) return;
        // With 120 reviewed, game version 121 sets the flag to false and version 120 leaves it.
        // Text that is no number is only logged.
        if (!int.TryParse(text, out int reviewed)) LogManager.CrashReportLog($"{ReviewedVersionKey} is not a number.");
        else if (reviewed < Utils.GetGameVersion()) CanShowGoogleLoginButton = false;
    }

    public void OnClickAdminLogin() => PopupManager.Show(ePopupType.ADMIN_LOGIN);

    public void ToggleEvent(bool check)
    {
        goTermsAgreeOn.SetActive(check);
        goTermsAgreeOff.SetActive(!check);
    }

    public void OnClickTermsAgree()
    {
        // The tick mark's active state is the only record of the choice; ToggleEvent sets it.
        if (!goTermsAgreeOn.IsActiveSelf)
        {
            PopupManager.ShowToast("체크박스를 터치해 '이용약관'과 '개인정보 보호정책'에 동의해주세요."); // "Tick the box to accept the terms of use and the privacy policy."
            return;
        }
        // Setting the flag releases the wait in Init. The save isn't awaited, so the panel closes
        // at once.
        PDManager.Data.Profile.TermsAgree = true;
        _ = PDManager.SaveImmediately(eUserData.Profile);
        SetActiveTerms(false);
    }

    public void SetActiveTerms(bool active) => goTermsPanel.SetActive(active);

    public void HideLoadingBar() => loadingBar.Object.SetActive(false);

    public void EnableLoginButtons()
    {
        goButtonLoginGuest.SetActive(true);
        goButtonLoginGoogle.SetActive(true);
        goButtonLoginAdmin.SetActive(Utils.IsAdminOn());
    }

    public void DisableLoginButtons()
    {
        foreach (var button in (ReadOnlySpan<SceneObject>)[goButtonLoginGuest, goButtonLoginGoogle, goButtonLoginAdmin]) button.SetActive(false);
    }

    /// <summary>Fades out and enters the game. Further calls during the fade are ignored.</summary>
    public void EnterGame()
    {
        // IsLeaving turns true as soon as the black image is shown below, which is what stops a
        // second tap during the fade.
        if (!SplashManager.IsReady || SplashManager.IsEnteringGame || IsLeaving) return;
        LogManager.INITIAL_LAUNCH_FUNNEL(3);
        goBlackOut.Object.SetActive(true);
        // SplashManager.EnterGame runs only when the fade ends, .3 seconds later; the session
        // count and the sounds below don't wait for it.
        Tweens.Number(goBlackOut, 0, 1, FadeTime, static (black, alpha) => black.Alpha = alpha).RealTime().OnDone(SplashManager.EnterGame);
        PDManager.Data.Profile.TotalSessionCount++;
        // Comes before the effect, which it would otherwise cut off.
        SoundManager.StopAll();
        SoundManager.PlaySFX(SFX.sfx_skill_guardian_active);
    }

    protected override void Destroyed()
    {
        _cts.Cancel();
        base.Destroyed();
    }

    async GameTask CheckUserUid()
    {
        // An ID of 0 or less counts as not known yet.
        await Wait.Until(static () => GrpcManager.GetUserUid() > 0, _cts.Token);
        txtUid.Text = $"UID : {GrpcManager.GetUserUid()}";
        AdjustManager.AdjustEvent("login");
    }

    /// <summary>The login buttons stay visible after a failure.</summary>
    static async GameTask TryLogin(Func<GameTask> login)
    {
        PopupManager.ShowHardLoading();
        try
        {
            await login();
        }
        finally
        {
            PopupManager.HideHardLoading();
        }
        // The login returns no result, so success is read from IsAuthDone.
        if (!LogInManager.IsAuthDone) PopupManager.ShowToast("SplashUI_Login_Failed".Localize());
    }
}
