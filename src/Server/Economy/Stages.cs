using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Pays the server-side currencies for stages, dungeon runs and tower floors.</summary>
sealed class Stages(Content content, Wallet wallet, Claims claims, PlayerCalendar days, PublicProfiles profiles)
{
    public void Clear(int uid, int stage)
    {
        var row = content.Tables.SpecStage.Require(stage);
        if (row.stage_type == eStageType.DUNGEON_TRIAL_TOWER) throw new Refusal(GameErrorCodes.InvalidSituation);
        if (claims.Once(uid, Claimed.Stage, stage)) PayGroup(uid, row);
    }

    public void ClearFloor(int uid, int stage)
    {
        var row = content.Tables.SpecStage.Require(stage);
        if (row.stage_type != eStageType.DUNGEON_TRIAL_TOWER) throw new Refusal(GameErrorCodes.InvalidSituation);
        if (claims.Once(uid, Claimed.TowerFloor, stage)) PayGroup(uid, row);
    }

    /// <summary>The stage id of the highest cleared floor, or 0. The client adopts it as its progress, so the saved floor counts too.</summary>
    public int HighestFloor(int uid)
    {
        var floors = content.Tables.SpecStage.Rows(static row => row.stage_type, eStageType.DUNGEON_TRIAL_TOWER);
        var cleared = claims.Taken(uid, Claimed.TowerFloor).ToHashSet();
        int saved = profiles.Of(uid).Tower;
        return floors.Where(floor => cleared.Contains(floor.id) || floor.stage_order <= saved).MaxBy(floor => floor.stage_order)?.id ?? 0;
    }

    /// <summary>A row is for the stages after the previous row's. The client claims the row of its best stage when the day began, and has saved that.</summary>
    public void ClaimDaily(int uid, int id)
    {
        var row = content.Tables.SpecStageDailyReward.Require(id);
        int previous = content.Tables.SpecStageDailyReward.All.Where(other => other.stage < row.stage).Select(static other => other.stage).DefaultIfEmpty().Max();
        if (previous >= Math.Max(1, profiles.Of(uid).Stage)) throw new Refusal(GameErrorCodes.InvalidSituation);
        if (claims.Once(uid, Claimed.DailyStage, period: days.DayOf(uid))) wallet.Add(uid, row.item_id, row.item_count);
    }

    /// <summary>Pays one reward row, multiplied by the number of runs.</summary>
    public void ClearDungeon(int uid, int reward, int runs)
    {
        var row = content.Tables.SpecStageReward.Require(reward);
        content.CheckRuns(runs);
        wallet.Add(uid, row.item_id, row.item_count * runs);
    }

    void PayGroup(int uid, SpecStage stage)
    {
        foreach (var reward in content.Tables.SpecStageReward.Rows(static row => row.group_id, stage.reward_group_id))
            wallet.Add(uid, reward.item_id, reward.item_count);
    }
}
