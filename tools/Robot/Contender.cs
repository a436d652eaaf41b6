using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Plays the boss raid and the league by their controls.</summary>
public sealed class Contender(GameRun run)
{
    const double LongestFight = 200;

    readonly Adventurer hero = new(run);

    public void OpenRaid() => hero.Open(eDungeonType.BOSSRAID);

    /// <summary>Enters with the suggested loadout, and waits until the fight has begun.</summary>
    public BossRaidBattleController EnterRaid()
    {
        OpenRaid();
        hero.Press("goEnterBtnOn");
        hero.Press("btnQuickEquip");
        hero.Start("goActiveEnterBtn");
        return (BossRaidBattleController)AwaitFight();
    }

    public void AwaitRaidResult()
    {
        run.Until(static () => PopupManager.IsOpened(ePopupType.BOSS_RAID_REWARD), "the raid's result", LongestFight);
        run.Play(1);
    }

    /// <summary>Presses the league's button, and reads the guide if it opens.</summary>
    public void OpenLeague()
    {
        if (!PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS))
        {
            hero.ClosePopups();
            LobbyUI.BottomTab!.ResetTab();
            hero.Press("goMartialArts");
        }
        // Tests the panel, not its buttons: a blocking request can put those out of reach for a moment.
        while (run.Loop.Scene.Root.GetBelow<TutorialPageView>() is { IsOpen: true })
        {
            run.Mouse.Tap(run.Mouse.Await("goTutorialBtnNext", "goTutorialBtnDone"));
            run.Play(.6);
        }
    }

    /// <param name="button">"btnBoutByTicket", "btnBoutByGems" or "adButton".</param>
    public MartialArtsBattleController EnterBout(string button = "btnBoutByTicket")
    {
        OpenLeague();
        hero.Start(button);
        return (MartialArtsBattleController)AwaitFight();
    }

    /// <summary>Waits for the result, and lets it close by itself.</summary>
    public void FinishBout()
    {
        run.Until(static () => PopupManager.IsOpened(ePopupType.DUNGEON_MARTIALARTS_REWARD), "the bout's result", LongestFight);
        hero.ComeBack();
    }

    BattleController AwaitFight()
    {
        run.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE, "the start of the fight");
        return InGameManager.Battle!;
    }
}
