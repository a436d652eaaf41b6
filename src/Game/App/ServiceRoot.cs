using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.World;

namespace Thornvale.Game.App;

/// <summary>Creates the object that holds the services across scenes. Add new services here.</summary>
public static class ServiceRoot
{
    public static SceneObject Create()
    {
        DesktopStore.ShowSheet = PurchaseSheet.Open;
        Templates.TextByKey = static (label, key) => label.TextLocalize(key);
        Pools.Of(ePoolType.UI.ToEnumString()).AddTemplates(static name => Templates.Build(name));
        DesktopPlatform.Install();
        (PDManager.SystemStarts, PDManager.SystemEnds) = (GameSystems.Starts, GameSystems.Ends);
        var root = new SceneObject("Services");
        root.SetActive(false); // every service must exist before the first one is created and looks up another
        root.Add<DontDestroyObject>();
        root.Add<UniTaskManager>();
        root.Add<FXManager>();
        root.Add<UIFxManager>();
        root.Add<LocalDataManager>();
        root.Add<SpecDataManager>();
        root.Add<PDManager>();
        root.Add<IRVManager>();
        root.Add<NetworkManager>();
        root.Add<TimeManager>();
        root.Add<SoundManager>();
        root.Add<InputManager>();
        root.Add<EventSystemInitializer>();
        root.Add<PopupManager>();
        root.Add<AutoSpeechSystem>(); // the systems start it before there is a battle scene
        root.Add<LocalNotificationManager>();
        root.Add<AdNetworkManager>();
        root.Add<AppleIDFAManager>();
        root.Add<AttributionManager>();
        root.Add<GameSocialManager>();
        root.Add<HelpshiftManager>().LoginPlatform = LogInManager.GetCachedAuthPlatform;
        root.Add<LogInManager>();
        root.Add<LogManager>();
        root.Add<YoungMemory>();
        root.SetActive(true);
        return root;
    }
}
