namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The tower's list entry, which shows the next floor in place of tickets.</summary>
public sealed class CellDungeon_TrialTower : CellDungeon
{
    public override void Init(DungeonData bindedData, Action action)
    {
        base.Init(bindedData, action);
        int topFloor = SpecCall.GetMaxStage(eStageType.DUNGEON_TRIAL_TOWER).stage_order;
        txtTicketCount.TextLocalize("TrialTower_Floor", Math.Min(bindedData.CurStage, topFloor));
    }
}
