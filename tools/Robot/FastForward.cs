/*
 * Moves a running game ahead by writing progress straight into PDManager.Data and then calling the
 * systems that react to it. Enrich combines the item, mission and stage jumps. Hard currency takes
 * a detour through the machine's server, so Give needs both the machine and the run, while the
 * static jumps need only loaded player data.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Robot;

/// <summary>Gives the player the progress of hours of play at once.</summary>
public sealed class FastForward(Machine machine, GameRun run)
{
    /// <summary>A late-game player with a full inventory.</summary>
    public void Enrich()
    {
        foreach (var item in SpecDataManager.Instance!.SpecItem.All)
        {
            // The rarity limit covers weapons and armour alike. The amount depends on the id, from
            // 3 to 57: a remainder of 2 gives 3 + 2 * 9 = 21.
            if (item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR && item.rarity <= 4) Give(item.id, 3 + item.id % 7 * 9);
            else if (item.id is (int)eCurrencyType.GOLD) Give(item.id, 12_400_000);
            else if (item.id is (int)eCurrencyType.GEM or (int)eCurrencyType.SMELT_STONE) Give(item.id, 34_800);
        }
        GoToMission(61);
        GoToStage(56);
    }

    public void Give(int item, long amount)
    {
        if (!Utils.CheckHardCurrency(item))
        {
            ItemSystem.AddItem(item, amount, nameof(FastForward), nameof(FastForward));
            return;
        }
        // The server's balance changes first and the game then asks for it; frames must be played
        // meanwhile for the answer to arrive.
        machine.Give(GrpcManager.GetUserUid(), item, amount);
        var asked = NetworkManager.RequestGetHardCurrency();
        run.Until(() => asked.IsDone, "the balances");
    }

    public void ComeBack(long minutes)
    {
        // Backdates the last connection before the check: 90 minutes become 5,400 seconds.
        PDManager.Data.Profile.LastConnectTimeSecond = TimeManager.Seconds - minutes * 60;
        TimeManager.CheckOfflineReward();
        run.Play(1);
    }

    /// <summary>Without level-up effects, and a third of the way to the next level.</summary>
    public static void GoToLevel(int level)
    {
        var own = PDManager.Data.Level;
        // Experience is a running total: level 3 takes the costs of levels 1 and 2 plus a third of
        // level 3's. Level 1 sums nothing; 0 throws.
        own.AccExp = Enumerable.Range(1, level - 1).Sum(Cost) + Cost(level) / 3;
        own.InitLevel();
        own.OnLevelChanged.Raise();
        own.OnExpChanged.Raise();

        static long Cost(int level) => SpecCall.GetSpecPlayerLevel(level)!.exp;
    }

    public static void SkipTutorials(params eTutorialType[] except)
    {
        foreach (var type in PDManager.Data.Tutorial.GetUnCompletedTutorials().Except(except)) PDManager.Data.Tutorial.CompleteTutorial(type);
    }

    public static void GoToStage(int order)
    {
        // The stage before the target counts as cleared: order 56 records 55.
        var stage = PDManager.Data.Stage;
        (stage.CurStage, stage.BestStage, stage.HighestClearStage) = (order, order, order - 1);
        ContentUnlockSystem.CheckCondition(false);
        InGameManager.EnterBattleMode(PDManager.Theme == eGameTheme.DREAM ? eBattleMode.DREAM : eBattleMode.STAGE);
    }

    public static void GoToMission(int id)
    {
        var guide = PDManager.Data.GuideMission;
        // Starts one short, so that NextMission makes the last step itself: for 61 it sets 60.
        guide.Id = id - 1;
        guide.NextMission();
        ContentUnlockSystem.CheckCondition(false);
        MissionConditionSystem.UpdateMission();
    }
}
