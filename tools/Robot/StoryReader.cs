using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;
using Thornvale.Practice;

namespace Thornvale.Robot;

/// <summary>Plays the prologue and the chapters by their controls: turns the pages, reads the dialogue, and leaves the fights to the hero.</summary>
public sealed class StoryReader(GameRun run)
{
    const double LongestStory = 400;

    static readonly Vector2 Middle = new(360, 640);

    /// <summary>Seconds before each tap.</summary>
    public double ReadingTime { get; init; } = .1;

    /// <summary>The rewards are shown, or the main stage is back.</summary>
    public static bool IsOver => Adventurer.IsRewardShown || !Adventurer.IsAway;

    public static bool IsTalking => InGameUI.Dialogue!.Object.IsActive;

    static bool WaitsForTap => IsTalking || PopupManager.IsOpened(ePopupType.PROLOGUE_CUTSCENE);

    public void ReadToTheEnd() => ReadUntil(static () => IsOver);

    public void ReadUntil(Func<bool> isSo)
    {
        double nextTap = 0;
        bool hasCome = run.Within(LongestStory, () =>
        {
            if (isSo()) return true;
            if (!WaitsForTap) nextTap = Time.RealTotal + ReadingTime;
            else if (Time.RealTotal >= nextTap)
            {
                run.Mouse.Tap(Middle);
                nextTap = Time.RealTotal + ReadingTime;
            }
            return false;
        });
        if (!hasCome) throw new TimeoutException($"The story stands still ({InGameManager.Battle!.State}) before: {string.Join(", ", run.Mouse.Controls)}");
    }

    /// <summary>From the prologue's pictures straight into the main stage.</summary>
    public void SkipPictures()
    {
        run.Mouse.Tap("goSkip");
        new Adventurer(run).ComeBack();
    }

    /// <summary>Begins the chapter that the journey page offers.</summary>
    public void Enter(string button = "goEnterButton")
    {
        var adventurer = new Adventurer(run);
        adventurer.ClosePopups();
        adventurer.Press("BottomTab_DUNGEON".Localize());
        adventurer.Press("tabAdventure");
        adventurer.Start(button);
    }

    /// <summary>Enters a chapter without its controls and conditions, with a hero who is strong enough.</summary>
    public void Jump(int order)
    {
        PDManager.Data.Dungeon.ScenarioDungeon.CurStage = order;
        DungeonSystem.EnterDungeon(eDungeonType.SCENARIO, order);
        run.Until(static () => !InGameManager.isChaingingBattleMode, "the story");
        KeepStrong();
    }

    /// <summary>The hero is rebuilt for each battle, so the boost is applied at the start of each.</summary>
    public void KeepStrong() => _ = Strengthen(InGameManager.Battle!);

    static async GameTask Strengthen(BattleController story)
    {
        var token = story.GetTaskToken();
        while (true)
        {
            await Wait.Until(() => story.State == eBattleState.BATTLE, token);
            Sandbox.MatchStage(attack: 4, health: 50);
            await Wait.Until(() => story.State != eBattleState.BATTLE, token);
        }
    }
}
