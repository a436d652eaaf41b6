using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Splash;
using Thornvale.Game.World;

namespace Thornvale.Game.App;

/// <summary>
/// The start-up sequence: platform services, the connection, the game data, the login and the player's data. Each of its steps, 0 to 20,
/// is reported to analytics, and one that fails can be retried.
/// </summary>
public sealed partial class SplashManager : GameObjectSingleton<SplashManager>
{
    /// <summary>Seconds that the downloads may take beyond what other calls may.</summary>
    const double DownloadTime = 10;

    static SplashManager() => StaticState.ResetBy(Reset);

    /// <summary>Of the loading bar, from 0 to 1.</summary>
    public static float Progress { get; private set; }

    /// <summary>Game data and texts are there.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>So is the player: he may enter.</summary>
    public static bool IsPlayerDataLoadDone { get; private set; }

    public static bool IsEnteringGame { get; private set; }

    /// <summary>Milliseconds that all steps have taken so far.</summary>
    public static float RESPONSE_TIME { get; private set; }

    public static int RESPONSE_OK_COUNT { get; private set; }
    public static int RESPONSE_FAIL_COUNT { get; private set; }

    /// <summary>Leaves the splash screen for the game.</summary>
    public static void EnterGame()
    {
        if (!IsReady || IsEnteringGame) return;
        IsEnteringGame = true;
        if (Instance is { } splash) splash.Object.Destroy();
        new SceneObject("Tutorials", BattleScene.Create()).Add<TutorialManager>();
    }

    /// <summary>Tells the player that the embedded server has restored its database from a backup.</summary>
    public static void TellOfRestoredSave() => _ = Tell("SplashUI_Restored_Title", "SplashUI_Restored_Desc");

    /// <summary>Reports a return through a notification, as soon as the game has been entered.</summary>
    public static async GameTask OneSignalOpenAction(LocalNotification result)
    {
        await Wait.Until(static () => InGameManager.IsInitialized);
        LogManager.PUSH_CLICK_ENTER(PDManager.NormalThemeData.Profile.DaysSinceFirstLogin);
    }

    protected override void Start() => _ = Init();

    async GameTask Init()
    {
        PDManager.SAVE_LOCK = true;
        PDManager.Instance!.Server = NetworkManager.Instance;
        SpecDataManager.Instance!.Source = GrpcManager.Instance;
        TimeManager.SetBaseTimeScale(1);
        Measure(0, static () =>
        {
            LogManager.INITIAL_LAUNCH_FUNNEL(0);
            LogManager.PROGRESS(0);
        });
        Measure(1, static () => _ = SplashUI.Instance!.Init());
        Measure(2, AppleIDFAManager.RequestTrackingAuthorization);
        Measure(3, static () =>
        {
            PlatformServices.Push.Initialize(PlatformSettings.Current.PushAppId);
            PlatformServices.Push.Opened.Add(static opened => _ = OneSignalOpenAction(opened));
        });

        await Load();
        Auth();
        await Wait.Until(static () => LogInManager.IsAuthDone);

        LogManager.INITIAL_LAUNCH_FUNNEL(1);
        AppleIDFAManager.RequestTrackingAuthorization();
        MerrowAuth.SetServer(EnumServer.PRODUCTION);
        MerrowAuth.SetUID(GrpcManager.GetUserUid());
        LogManager.SetServiceUserID(GrpcManager.GetUserUid());
        await InitPlayerDataAndSystem();
        LogManager.LOADING_PROGRESS(20);
        LogManager.INITIAL_LAUNCH_FUNNEL(2);
    }

    static async GameTask Load()
    {
        LogManager.LOADING_PROGRESS(4);
        await Do(5, 0, static () => new GameTask<bool>(InitFaceBookSDk()));
        Measure(6, LanguageManager.InitLanguage);
        await Do(7, .1f, InitGrpc);
        await Do(8, .2f, CheckVersion);

        GrpcManager.Instance.Deadline = NetworkManager.NETWORK_DEFAULT_DEADLINE + DownloadTime;
        await Do(9, .3f, static () => NetworkManager.RequestPlatform(static _ => SpecDataManager.Instance!.LoadSpecData()));
        await Do(10, .4f, static () => NetworkManager.RequestPlatform(static _ => SpecDataManager.Instance!.LoadLocalizeData()));
        GrpcManager.Instance.Deadline = NetworkManager.NETWORK_DEFAULT_DEADLINE;

        SpecDataManager.Instance!.Init();
        LogManager.LOADING_PROGRESS(11);
        Progress = 1;
        IsReady = true;
        if (LanguageManager.LanguageWithoutFont is { } wanted) PopupManager.ShowToast(LanguageManager.GetMissingFontMessage(wanted));
        LogManager.LOADING_PROGRESS(12);
    }

    static bool InitFaceBookSDk() => Guard.Run("Starting the social SDK", static () =>
    {
        var social = PlatformServices.Social;
        if (social.IsInitialized) social.ActivateApp();
        else social.Initialize(social.ActivateApp);
    });

    /// <summary>Opens the connection. An account that the server has deleted is forgotten here too, and the player begins anew.</summary>
    static async GameTask<bool> InitGrpc()
    {
        ServerAddress.Open();
        if (GrpcManager.GetUserUid() == 0) return true;

        var state = await NetworkManager.RequestPlatform(static grpc => grpc.CheckRegistration());
        // No answer says nothing about the account, and a guest has nothing else to come back with.
        if (state is null) return false;
        if (state == ACCOUNT_STATE.Registered) return true;

        LogInManager.FlushLocalData();
        GrpcManager.Instance.Shutdown();
        ServerAddress.Open();
        _ = Tell("SplashUI_AccountGone_Title", "SplashUI_AccountGone_Desc");
        return true;
    }

    /// <summary>A refused check lets a running game go on, but a start can't: nothing can be downloaded without the versions.</summary>
    static async GameTask<bool> CheckVersion() => await NetworkManager.RequestCheckGameVersion(true) && GrpcManager.Instance.KnowsVersions;

    /// <summary>Shows a message once the texts are loaded and no other popup is open.</summary>
    static async GameTask Tell(string titleKey, string textKey)
    {
        await Wait.Until(static () => IsReady && PopupManager.AllStackCount == 0);
        PopupManager.Show<PopupCommon>(ePopupType.COMMON)?.SetData(false, titleKey.Localize(), textKey.Localize(),
            eCommonPopupKenType.SAD, (true, "Common_Confirm".Localize(), PopupCommon.Close), (false, "", null), PopupCommon.Close);
    }

    /// <summary>Resumes the last login. Without one, the splash screen asks.</summary>
    static void Auth()
    {
        LogManager.LOADING_PROGRESS(13);
        if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Google)) _ = Resume(LogInManager.LoginGoogle);
        else if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Guest)) CheckShowGuestLogin();
        else if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Apple)) _ = Resume(LogInManager.ResumeApple);
    }

    /// <summary>Reminds a guest to link his account.</summary>
    static void CheckShowGuestLogin()
    {
        if (PopupManager.Show<PopupGuestLoginConfirm>(ePopupType.GUEST_LOGIN_CONFIRM) is not { } popup) return;
        popup.SetMessage("SplashUI_Guest_Login_Confirm_Desc_2".Localize());
        popup.HideCancel();
        popup.OnResultEvent = static _ => LoginGuest();
    }

    static void LoginGuest() => _ = Resume(LogInManager.LoginGuest);

    static async GameTask Resume(Func<GameTask> login)
    {
        await Guard.Run("Resuming the login", login);
        if (!LogInManager.IsAuthDone) SplashUI.Instance?.EnableLoginButtons();
    }

    static async GameTask InitPlayerDataAndSystem()
    {
        await Do(14, 1, static () => PDManager.Instance!.SetPlayerData());
        PDManager.Instance!.CompareServerAndLocalPlayerData();
        await Do(15, 1, static () => NetworkManager.RequestGetHardCurrency());
        Measure(16, static () => TimeManager.SetServerTime(NetworkManager.LastResponseTimeStamp));
        await Do(17, 1, static () => new GameTask<bool>(PDManager.InitSystems()));
        if (SpecCall.GetStage(eStageType.NORMAL, PDManager.Data.Stage.CurStage)?.bg_resource is { } place) BGTemplates.Prepare(place);

        await SettleNickName();
        await SettleCountry();
        LogManager.LOADING_PROGRESS(18);
        PDManager.SAVE_LOCK = false;
        Utils.StartTimer();
        await PDManager.SaveImmediatelyAll(SaveType.Normal);
        CompleteStep(19);
        IsPlayerDataLoadDone = true;
        _ = GuildSystem.Start();
    }

    /// <summary>A new player has to choose one before he plays.</summary>
    static async GameTask SettleNickName()
    {
        var profile = PDManager.Data.Profile;
        if (await NetworkManager.RequestGetUserNickName() is { NicknameInfo: { } name }) profile.Nickname = name.NickName;
        if (profile.Nickname.Length > 0) return;

        await Wait.Until(static () => PopupManager.AllStackCount == 0);
        PopupManager.Show<PopupNickName>(ePopupType.NICKNAME)?.SetCloseButtonActive(false);
        AdNetworkManager.AdNetworkInit(isJoinUser: true);
        await Wait.Until(() => profile.Nickname.Length > 0);
    }

    static async GameTask SettleCountry()
    {
        var profile = PDManager.Data.Profile;
        if (profile.Country.Length > 0) return;
        string country = LanguageManager.GetCountryCode();
        await NetworkManager.RequestUserCountrySet(country);
        profile.Country = country;
    }

    /// <param name="step">Its number for the analysts, which the player reads too when it fails.</param>
    /// <param name="progress">Of the loading bar, when it is done.</param>
    static async GameTask Do(int step, float progress, Func<GameTask<bool>> work)
    {
        Utils.StartTimer();
        while (!await Succeeds(step, work))
        {
            RESPONSE_FAIL_COUNT++;
            await AskToRetry(step);
            Utils.StartTimer();
        }
        CompleteStep(step);
        Progress = Math.Max(Progress, progress);
    }

    static void Measure(int step, Action work)
    {
        Utils.StartTimer();
        work();
        CompleteStep(step);
    }

    static void CompleteStep(int step)
    {
        RESPONSE_TIME += Utils.StopTimer();
        RESPONSE_OK_COUNT++;
        LogManager.LOADING_PROGRESS(step);
    }

    static async GameTask<bool> Succeeds(int step, Func<GameTask<bool>> work)
    {
        bool isDone = false;
        await Guard.Run($"Step {step} of the start", async () => isDone = await work());
        return isDone;
    }

    static async GameTask AskToRetry(int step)
    {
        bool isWished = false;
        await Wait.Until(() =>
        {
            // These popups lead out of the game.
            bool isOver = PopupManager.IsOpened(ePopupType.UNDER_MAINTENANCE) || PopupManager.IsOpened(ePopupType.UPDATE_FORCE);
            if (!isWished && !isOver) NetworkPopups.OfferRetry($"CODE : START_{step}", () => isWished = true);
            return isWished;
        });
    }

    static void Reset()
    {
        (Progress, RESPONSE_TIME, RESPONSE_OK_COUNT, RESPONSE_FAIL_COUNT) = (0, 0, 0, 0);
        IsReady = IsPlayerDataLoadDone = IsEnteringGame = false;
    }
}
