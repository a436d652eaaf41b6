using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Splash;

namespace Thornvale.Game.App;

/// <summary>The entry point of the game.</summary>
public static class Startup
{
    /// <summary>Creates the services and the splash scene, which loads everything else.</summary>
    public static void Run()
    {
        QuillfenCoroutine.RuntimeInit();
        LibCoroutineUtils.RuntimeInit();
        ProgressStepTimeManager.Init();
        MerrowEvent.AppEventInitialize();
        ServiceRoot.Create();
        var splash = new SceneObject(GameScenes.Splash);
        Canvas.MakeCamera(parent: splash);
        Templates.Build<SplashUI>(Canvas.Make("Sheet", splash).Object);
        splash.Add<SplashManager>();
        BadWordFilter.CreateBadWordFilter();
        LogManager.RuntimeInit();
    }

    /// <summary>Reads the stored login, which needs no server.</summary>
    /// <exception cref="StartException">The key of the local files can't be read or created.</exception>
    public static void ReadLogin(string dataFolder)
    {
        try
        {
            InstallationKey.Get();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException(StartFailure.UnusableFolder, dataFolder, error);
        }
        GrpcMetadata.Load(Utils.GetGameVersion(), Store.GooglePlay);
    }

    /// <summary>Replaces loading with a message whose only button quits. Call it after <see cref="Run"/>, before the first frame.</summary>
    public static void Abort(StartException error)
    {
        SplashManager.Instance!.IsEnabled = false;
        SplashUI.Instance!.HideLoadingBar();
        LanguageManager.InitLanguage();
        NetworkPopups.ShowFatalError(LanguageManager.GetStartFailureTitle(), LanguageManager.GetStartFailureDesc(error.Failure.ToEnumString(), error.Path),
            eCommonPopupKenType.SAD, LanguageManager.GetPopupNetworkErrorButtonExit());
    }
}
