/*
 * Counts kills on a tower floor and, once the server accepts the clear, pays out its reward rows.
 * Each kill goes through AddKillCount, which pauses the timer when none remain and then tells the
 * listeners. The setters and ResetCountData each change a single counter, so a new floor needs all
 * three.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A tower floor and its kill count. The server records the floor and grants the hard currencies.</summary>
public sealed class TrialTowerBattleData() : DungeonBattleData(eDungeonType.TRIAL_TOWER, eStageType.DUNGEON_TRIAL_TOWER)
{
    int _remainEnemyCount, _killCount, _enemyCount;

    protected override bool HasFixedWave => true;
    protected override string Detail => "trial_tower";
    protected override ePopupType? ReturnPopup => ePopupType.TRIAL_TOWER;

    protected override string ExitSpeechKey => RewardRows is [{ item_id: (int)eCurrencyType.COSTUME_SUMMON_TICKET }, ..]
        ? "R_AutoSpeech_DUNGEON_TRIAL_TOWER_REWARD_COSTUME"
        : "R_AutoSpeech_DUNGEON_TRIAL_TOWER_EXIT_";

    /// <summary>
    /// Also true before SetRemainCount has been called, since the count starts at 0.
    /// </summary>
    public bool CanVictory() => _remainEnemyCount <= 0;

    public override int GetTotalEnemyCount() => _enemyCount;

    public override int GetTotalEnemyKillCount() => _killCount;

    public void SetRemainCount(int count) => _remainEnemyCount = count;

    public void SetEnemyCount(int count) => _enemyCount = count;

    public void ResetCountData()
    {
        _killCount = 0;
        OnKillCountChanged.Raise();
    }

    public override void AddKillCount()
    {
        _killCount++;
        // Stops at 0: with 1 left, two kills give 0 and 0, while _killCount still rises by 2.
        _remainEnemyCount = Math.Max(0, _remainEnemyCount - 1);
        if (CanVictory()) timer?.Pause();
        OnKillCountChanged.Raise();
    }

    protected override async GameTask<bool> GrantRewards(List<RewardData> rewards)
    {
        // A refusal leaves before any row is added, so the rewards list stays untouched.
        if (!await NetworkManager.RequestClearTower(SpecStage!.id)) return false;

        foreach (var row in RewardRows)
        {
            ItemSystem.AddServerReward(row.item_id, row.item_count, At, Detail, rewards);
            DropIcons(row.item_id);
        }
        return true;
    }
}
