using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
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
    /// <summary>Seconds added to the call deadline during the downloads.</summary>
    const double DownloadTime = 10;

    readonly IEnumerator<SceneObject> building = BattleScene.Build().GetEnumerator();
    SceneObject? game;
    bool isBuilding;

    static SplashManager() => StaticState.ResetBy(Reset);

    /// <summary>The loading bar's progress, from 0 to 1.</summary>
    public static float Progress { get; private set; }

    /// <summary>The game data and texts are loaded.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>The player data is loaded and the game can be entered.</summary>
    public static bool IsPlayerDataLoadDone { get; private set; }

    public static bool IsEnteringGame { get; private set; }

    /// <summary>Milliseconds that all steps have taken so far.</summary>
    public static float RESPONSE_TIME { get; private set; }

    public static int RESPONSE_OK_COUNT { get; private set; }
    public static int RESPONSE_FAIL_COUNT { get; private set; }

    static bool IsRequestUnderWay => NetworkManager.CurProcessedRequest is { IsStopped: false } && !PopupNetworkError.IsOpening;

    /// <summary>A popup is open, or the login buttons are all that is left to wait for.</summary>
    bool IsPlayerAsked => PopupManager.AllStackCount > 0 || IsReady && !isBuilding && !LogInManager.IsAuthDone;

    /// <summary>Leaves the splash screen for the game.</summary>
    public static void EnterGame()
    {
        if (!IsReady || IsEnteringGame) return;
        IsEnteringGame = true;
        var splash = Instance!;
        while (splash.BuildOn())
        {
            // A fast player taps before the last steps.
        }
        splash.Object.Destroy();
        BattleScene.Enter(splash.game!);
        new SceneObject("Tutorials", splash.game).Add<TutorialManager>();
        // Hides the bars, which are still empty. Entering the first battle fades it out.
        LobbyUI.FadeInOutPanel.Cover(Color.Black);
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

    /// <summary>Late, because the end of an animation may begin a request.</summary>
    protected override void LateUpdate() => Loop.Current.App.IsLoading = !IsPlayerDataLoadDone && (IsRequestUnderWay || !IsPlayerAsked);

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
        _ = BuildGame();
        Auth();
        await Wait.Until(static () => LogInManager.IsAuthDone);

        LogManager.INITIAL_LAUNCH_FUNNEL(1);
        AppleIDFAManager.RequestTrackingAuthorization();
        MerrowAuth.SetServer(EnumServer.PRODUCTION);
        MerrowAuth.SetUID(GrpcManager.GetUserUid());
        LogManager.SetServiceUserID(GrpcManager.GetUserUid());
        await InitPlayerDataAndSystem();
        _ = PreparePlace();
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

    /// <summary>Opens the connection. If the server has deleted the stored account, the local login is dropped too.</summary>
    static async GameTask<bool> InitGrpc()
    {
        ServerAddress.Open();
        if (GrpcManager.GetUserUid() == 0) return true;

        var state = await NetworkManager.RequestPlatform(static grpc => grpc.CheckRegistration());
        // A failed check says nothing about the account, and the local files are a guest's only credential.
        if (state is null) return false;
        if (state == ACCOUNT_STATE.Registered) return true;

        LogInManager.FlushLocalData();
        GrpcManager.Instance.Shutdown();
        ServerAddress.Open();
        _ = Tell("SplashUI_AccountGone_Title", "SplashUI_AccountGone_Desc");
        return true;
    }

    /// <summary>Unlike in a running game, a refused check fails the step: the downloads need the versions.</summary>
    static async GameTask<bool> CheckVersion() => await NetworkManager.RequestCheckGameVersion(true) && GrpcManager.Instance.KnowsVersions;

    /// <summary>Shows a message once the texts are loaded and no other popup is open.</summary>
    static async GameTask Tell(string titleKey, string textKey)
    {
        await Wait.Until(static () => IsReady && PopupManager.StackCount == 0);
        PopupManager.Show<PopupCommon>(ePopupType.COMMON)?.SetData(false, titleKey.Localize(), textKey.Localize(),
            eCommonPopupKenType.SAD, (true, "Common_Confirm".Localize(), PopupCommon.Close), (false, "", null), PopupCommon.Close);
    }

    /// <summary>Resumes the stored login. Without one, the splash screen shows the login buttons.</summary>
    static void Auth()
    {
        LogManager.LOADING_PROGRESS(13);
        if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Google)) _ = Resume(LogInManager.LoginGoogle);
        else if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Guest)) _ = CheckShowGuestLogin();
        else if (GrpcManager.Instance.IsLoggedIn(AuthPlatform.Apple)) _ = Resume(LogInManager.ResumeApple);
    }

    /// <summary>Shows the account link reminder, then resumes the guest login.</summary>
    static async GameTask CheckShowGuestLogin()
    {
        await Wait.Until(static () => !Loop.Current.App.IsUnseen && PopupManager.StackCount == 0);
        if (PopupManager.Show<PopupGuestLoginConfirm>(ePopupType.GUEST_LOGIN_CONFIRM) is not { } popup) return;
        popup.SetMessage((ServerAddress.IsLocal ? "SplashUI_Guest_Login_Confirm_Desc_2_Local" : "SplashUI_Guest_Login_Confirm_Desc_2").Localize());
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

    /// <summary>Builds the game's scene behind the title, a step in each frame, while the player logs in.</summary>
    async GameTask BuildGame()
    {
        isBuilding = true;
        while (BuildOn()) await Wait.Frames(1);
        isBuilding = false;
    }

    /// <returns>False if all is built.</returns>
    bool BuildOn()
    {
        if (!building.MoveNext()) return false;
        game = building.Current;
        return true;
    }

    /// <summary>Does behind the title what the first frames of the game would take long for.</summary>
    static async GameTask PreparePlace()
    {
        if (SpecCall.GetStage(eStageType.NORMAL, PDManager.Data.Stage.CurStage)?.bg_resource is not { } place) return;
        BGTemplates.Prepare(place);
        await Wait.Frames(1);
        if (!IsEnteringGame) Pools.Of(ePoolType.BG.ToEnumString()).Prepare(place, 1);
        await Wait.Frames(1);
        if (!IsEnteringGame) Utils.CleanUpMemory();
    }

    /// <summary>Fetches the nickname; a new player must choose one before playing.</summary>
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

    /// <param name="step">The step's number in analytics and in the error code.</param>
    /// <param name="progress">The loading bar's progress after the step.</param>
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
        bool isRequested = false;
        await Wait.Until(() =>
        {
            // These popups quit the game, so no retry is offered.
            bool isOver = PopupManager.IsOpened(ePopupType.UNDER_MAINTENANCE) || PopupManager.IsOpened(ePopupType.UPDATE_FORCE);
            if (!isRequested && !isOver) NetworkPopups.OfferRetry($"CODE : START_{step}", () => isRequested = true);
            return isRequested;
        });
    }

    static void Reset()
    {
        (Progress, RESPONSE_TIME, RESPONSE_OK_COUNT, RESPONSE_FAIL_COUNT) = (0, 0, 0, 0);
        IsReady = IsPlayerDataLoadDone = IsEnteringGame = false;
    }
}
