/*
 * Settles a cleared orb stage on the client, without awaiting anything. ClearStage finds the orb
 * that belongs to the stage, unlocks it if needed, records the clear, and prepares the growth tab
 * before it returns to the normal stage.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>An orb stage. Clearing it needs no ticket, unlocks the orb and opens the growth page.</summary>
public sealed class OrbBattleData() : DungeonBattleData(eDungeonType.ORB, eStageType.DUNGEON_ORB)
{
    protected override bool SavesAtOnce => false;

    public override GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        var orb = PDManager.Data.FoxOrb.DicItems[SpecCall.GetFoxOrbByStageId(SpecStage!.id)!.id];
        // On a repeated clear the orb is already unlocked, so the unlock and its log entry are
        // skipped, while the steps below still run.
        if (!orb.Unlocked)
        {
            orb.SetUnlock();
            LogManager.AWAKENING_GRADE_UP(orb.Spec.tier + 1);
        }
        RecordClear();

        LobbyUI.BottomTab?.GetTab<TabContentGrowth>()?.ReserveFoxOrbReward(orb);
        InGameManager.AddReservedTabQueue(eTabMenuType.GROWTH);
        ReturnToStage(null, "R_AutoSpeech_DUNGEON_ORB_EXIT_");
        TutorialManager.CheckTutorial();
        LogClear(null);
        onComplete?.Invoke();
        return GameTask.Done;
    }
}
