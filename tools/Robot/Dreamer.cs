using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Enters, plays and leaves the dream by the controls.</summary>
public sealed class Dreamer(GameRun run)
{
    Mouse Mouse => run.Mouse;

    /// <summary>Opens the dream's popup and pages through the guide of a first visit.</summary>
    public void OpenPopup()
    {
        if (!PopupManager.IsOpened(ePopupType.DUNGEON_DREAM)) Mouse.Tap("goDream");
        run.Play(1.2);
        ReadGuide(run);
    }

    public void FallAsleep()
    {
        OpenPopup();
        Mouse.Tap(Mouse.Await("goOn", "goOff"));
        run.Until(static () => PDManager.Theme == eGameTheme.DREAM && InGameUI.IsFighting, "the dream");
    }

    /// <summary>Collects what the main stage has earned meanwhile, and returns with the dream's popup open.</summary>
    public void WakeUp()
    {
        new Shopper(run).CloseAll();
        Mouse.Tap("btnWakeUp");
        run.Until(static () => PDManager.Theme == eGameTheme.NORMAL, "the main stage");
        run.Play(1.5);
        if (Mouse.Find("btnGetNow") is { } collect) Mouse.Tap(collect);
        run.Play(1);
    }

    public void OpenPage(eTabMenuType tab)
    {
        new Shopper(run).ClosePopups();
        if (LobbyUI.BottomTab!.SelectedTab != tab) Mouse.Tap(LobbyUI.TabButton(tab)!.Object);
        run.Play(1);
    }

    /// <summary>Follows the guide, spends what there is and calls the boss again after a defeat, until the stage is cleared.</summary>
    public void PlayThrough(int stage)
    {
        var player = new Player(run);
        for (int round = 0; PDManager.Data.Stage.HighestClearStage < stage; round++)
        {
            if (round == 40) throw new InvalidOperationException($"The dream is stuck in state {InGameManager.Battle!.State}: {Player.Standing}.");
            run.Within(30, () => PDManager.Data.Stage.HighestClearStage >= stage);
            player.FollowGuide();
            Train();
            Equip();
            foreach (string button in (string[])["btnBossSummon", "btnNextStage"])
                if (Mouse.Find(button) is { } offered) Mouse.Tap(offered);
        }
    }

    public void Train()
    {
        OpenPage(eTabMenuType.DREAM_TRAIN);
        foreach (var button in Mouse.FindAll("buttonTrain").Take(2).ToList()) Mouse.Hold(button, .8);
        new Shopper(run).CloseAll();
    }

    /// <summary>Presses the quick growth buttons of the hero's page.</summary>
    public void Equip()
    {
        OpenPage(eTabMenuType.DREAM_HERO_INFO);
        foreach (string name in (string[])["goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonAutoEquip"])
        {
            if (Mouse.Find(name) is not { } button) continue;
            Mouse.Tap(button);
            run.Play(1);
            new Shopper(run).ClosePopups();
        }
        new Shopper(run).CloseAll();
    }

    /// <summary>Buys the next node of the tree on the given tab.</summary>
    public void GrowTree(string tab)
    {
        OpenPage(eTabMenuType.DREAM_TREE);
        Mouse.Tap(tab);
        Mouse.Tap("btnBuy");
        run.Play(2);
        new Shopper(run).ClosePopups();
    }

    /// <summary>Pages through an event popup's guide, if it is showing.</summary>
    public static void ReadGuide(GameRun run)
    {
        while (run.Mouse.Find("goTutorialBtnNext") is not null || run.Mouse.Find("goTutorialBtnDone") is not null)
        {
            run.Mouse.Tap(run.Mouse.Await("goTutorialBtnNext", "goTutorialBtnDone"));
            run.Play(.6);
        }
    }
}
