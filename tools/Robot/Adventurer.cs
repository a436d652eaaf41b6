using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Plays the dungeons by their controls, and throws when one of them does not do what it says.</summary>
public sealed class Adventurer(GameRun run)
{
    const double LongestFight = 600, AdvertSeconds = 5.5;

    static readonly Dictionary<eDungeonType, (string Entry, ePopupType Popup)> Doors = new()
    {
        [eDungeonType.GOLD] = ("cellGoldDungeon", ePopupType.DUNGEON_GOLD),
        [eDungeonType.GEM] = ("cellGemDungeon", ePopupType.DUNGEON_GEM),
        [eDungeonType.SKILL] = ("cellSkillDungeon", ePopupType.DUNGEON_SKILL),
        [eDungeonType.ATTRIBUTE] = ("cellAttributeDungeon", ePopupType.DUGNEON_ATTRIBUTE),
        [eDungeonType.MONSTER_CARD] = ("cellMonsterCardDungeon", ePopupType.DUNGEON_MONSTER_CARD),
        [eDungeonType.NECKLACE] = ("cellNecklaceDungeon", ePopupType.DUNGEON_NECKLACE),
        [eDungeonType.TRIAL_TOWER] = ("cellTrialTowerDungeon", ePopupType.TRIAL_TOWER),
        [eDungeonType.BOSSRAID] = ("cellBossRaidDungeon", ePopupType.BOSS_RAID),
    };

    /// <summary>Also while the screen fades to a dungeon or back.</summary>
    public static bool IsAway => InGameManager.BattleMode is not (eBattleMode.STAGE or eBattleMode.DREAM) || InGameManager.isChaingingBattleMode;

    public static bool IsRewardShown => PopupManager.GetOpened<PopupReward>() is not null;

    Mouse Mouse => run.Mouse;

    public static ePopupType PopupOf(eDungeonType type) => Doors[type].Popup;

    /// <summary>The name of its control on the journey page.</summary>
    public static string EntryOf(eDungeonType type) => Doors[type].Entry;

    /// <summary>Opens the dungeon's popup from the journey page, and dismisses its first-visit hint.</summary>
    public void Open(eDungeonType type)
    {
        if (PopupManager.IsOpened(PopupOf(type))) return;
        ClosePopups();
        if (LobbyUI.BottomTab!.SelectedTab != eTabMenuType.DUNGEON) Press("BottomTab_DUNGEON".Localize());

        var entry = LobbyUI.BottomTab.GetTab<TabContentDungeon>()!.Object.FindBelow(Doors[type].Entry)!;
        Mouse.ScrollTo(entry);
        Mouse.Tap(entry);
        run.Until(() => PopupManager.IsOpened(PopupOf(type)), $"the popup of {type}");
        run.Play(.5);
        if (Mouse.Find("btnHintClose") is not null) Press("btnHintClose");
    }

    /// <summary>Enters the level that the popup shows; in the attribute dungeon the fire crystal.</summary>
    public void Enter(eDungeonType type)
    {
        Open(type);
        if (type == eDungeonType.ATTRIBUTE)
        {
            Press("btnChoose");
            Press("btnPrepare");
        }
        Start(type switch { eDungeonType.ATTRIBUTE => "goActiveEnterBtn", eDungeonType.TRIAL_TOWER => "goEnterBtn", _ => "goButtonEnterOn" });
    }

    /// <summary>Presses a button that starts a battle, and waits until the new battle is set up.</summary>
    public void Start(string button)
    {
        var before = InGameManager.Battle;
        Mouse.Press(button);
        run.Until(() => InGameManager.Battle != before && !InGameManager.isChaingingBattleMode, "the dungeon's battle");
    }

    /// <summary>Lets the hero fight, and takes the first card of each choice.</summary>
    /// <returns>True if the rewards are shown; false if the game has gone back to the main stage without them.</returns>
    public bool Fight()
    {
        while (true)
        {
            run.Until(static () => IsRewardShown || !IsAway || PopupManager.GetOpened<PopupMonsterCardDungeonCardSelect>() is not null,
                "the end of the dungeon's battle", LongestFight);
            run.Play(.6);
            if (IsRewardShown || !IsAway) return IsAway;
            Press("listCell");
            Press("goConfirmOn");
        }
    }

    /// <summary>Waits until the reward popup has closed by itself and the main stage is back.</summary>
    public void ComeBack()
    {
        run.Until(static () => !IsAway, "the main stage");
        run.Play(.6);
    }

    public void GiveUp()
    {
        Press("goExitButton");
        Mouse.Tap("btnExit");
        ComeBack();
    }

    /// <summary>Sweeps the level that the open popup shows.</summary>
    public void Sweep(eDungeonType type, int count)
    {
        if (type == eDungeonType.ATTRIBUTE) Press("btnChoose");
        Press(type == eDungeonType.ATTRIBUTE ? "btnSweep" : "goActiveSweepBtn");
        for (int i = 1; i < count; i++) Press("btnMore");
        Press("goActiveSweep");
    }

    /// <summary>Brings a level to the middle of the open popup's strip; it must be in view.</summary>
    public void ChooseLevel(int level)
    {
        Mouse.Tap(Mouse.Controls.First(control => control.Get<CellDungeonLevel>()?.BindedSpec!.stage_order == level));
        run.Play(1);
    }

    /// <summary>Also offers and notices that have opened by themselves.</summary>
    public void ClosePopups()
    {
        for (int tries = 0; PopupManager.TopEscapablePopup is { } popup; tries++)
        {
            if (tries == 20) throw new TimeoutException($"{popup} does not close.");
            Mouse.Back();
            run.Play(.6);
        }
    }

    public void WatchAdvert()
    {
        run.Play(AdvertSeconds);
        run.Play(.6);
    }

    public void Press(string control)
    {
        Mouse.Tap(control);
        run.Play(.6);
    }
}
