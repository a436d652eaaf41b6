using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.League;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.App;

/// <summary>Builds the game scene: cameras, battle managers, the hero and the overlays.</summary>
public static class BattleScene
{
    const string Speech = "Speech";

    /// <summary>Above the overlay's bars and above flying loot, which would otherwise cover the words.</summary>
    const int SpeechOrder = 14;

    /// <summary>Far enough that an archer and a boss at full range both stand between the side buttons.</summary>
    const float CameraDistance = 24;

    /// <summary>Builds and enters it.</summary>
    public static SceneObject Create()
    {
        var scene = Build().Last();
        Enter(scene);
        return scene;
    }

    /// <summary>The battle mode is entered in the scene's next frame.</summary>
    public static void Enter(SceneObject scene)
    {
        if (UIFxManager.Instance is { } signs) (signs.RootCanvas, signs.RootNotCanvas) = (scene.Find(Speech), scene.Find(DropOverlay.Name));
        scene.SetActive(true);
    }

    /// <summary>Builds the scene step by step, so that frames can be shown meanwhile.</summary>
    /// <returns>After each step the scene, inactive until it is entered.</returns>
    public static IEnumerable<SceneObject> Build()
    {
        var loop = Loop.Current;
        UnitTemplates.AddTo(loop.Pools);
        loop.Pools[ePoolType.BG.ToEnumString()].AddTemplates(BGTemplates.Make);
        var ui = loop.Pools[ePoolType.UI.ToEnumString()];
        ui.AddTemplate(ePoolUIType.DroppedItemIngame.ToEnumString(), DroppedItem.Make);
        ui.AddTemplate(ePoolUIType.DroppedItemUI.ToEnumString(), DroppedItem.Make);
        ui.AddTemplate(ePoolUIType.ItemIconText.ToEnumString(), ItemIconText.Make);

        var scene = new SceneObject(GameScenes.Game);
        scene.SetActive(false); // every component must exist before the first one is created and looks up another
        AddCameras(scene);
        new SceneObject("Places", scene).Add<BGManager>();
        new SceneObject("Units", scene).Add<UnitSpawner>();
        new SceneObject("Crowd", scene).Add<Jostle>();
        new SceneObject("Numbers", scene).Add<DamageTextController>();
        new SceneObject("Drops", scene).Add<DroppedItemController>();
        new SceneObject("Leaning", scene).Add<LookAtObjectController>();
        new SceneObject("Badges", scene).Add<RedDotManager>();
        new SceneObject("League", scene).Add<MartialArtsManager>();
        new SceneObject("Offers", scene).Add<ProductInfoProposalSystem>();

        var root = new SceneObject("Battle", scene).Add<InGameManager>();
        root.battleRoot = new SceneObject("Middle", scene);
        yield return scene;
        root.hero = UnitTemplates.MakeHero(scene);
        yield return scene;
        Templates.Build<InGameUI>(scene);
        yield return scene;
        Templates.Build<LobbyUI>(scene);
        yield return scene;
        // Almost every game begins in the main stage, which builds these as it is entered.
        Templates.Prepare<MainHudUI>();
        yield return scene;
        Templates.Prepare(InfoBarAttribute.TemplateOf(eBattleMode.STAGE)!);
        yield return scene;
    }

    static void AddCameras(SceneObject scene)
    {
        var pivot = new SceneObject("Follow point", scene) { Angles = new Vector3(CameraManager.DEFAULT_CAM_ROTATION_X, 0, 0) };
        var follower = pivot.Add<CameraFollower>();
        follower.zDepth = CameraDistance;
        var mainCamera = new SceneObject("Main Camera", pivot) { Position = new Vector3(0, 0, -follower.zDepth) };
        var main = mainCamera.Add<Camera>();
        main.FieldOfView = CameraManager.FieldOfView;
        main.Sees = Rendering.WorldLayer;
        mainCamera.Add<CamVibrator>();
        mainCamera.Add<FightFraming>();

        var manager = new SceneObject("Cameras", scene).Add<CameraManager>();
        manager.originMainCam = main;
        manager.fxCam = new SceneObject("Effects Camera", mainCamera).Add<Camera>();
        (manager.fxCam.Sees, manager.fxCam.Host) = (Rendering.EffectLayer, main);
        manager.uiCam = Canvas.MakeCamera("Interface Camera", scene);
        manager.objectFollower = new SceneObject("Second follow point", scene).Add<CamObjectFollower>();
        manager.objectFollower.target = pivot;

        Canvas.Make(Speech, scene).Order = SpeechOrder;
        DropOverlay.Make(scene);
    }
}
