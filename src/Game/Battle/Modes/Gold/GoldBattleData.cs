using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Counts the gold dungeon's kills and the gold that they gather.</summary>
public sealed class GoldBattleData() : DungeonBattleData(eDungeonType.GOLD, eStageType.DUNGEON_GOLD)
{
    const int GoldPerIcon = 100, MaxIcons = 40;

    /// <summary>For display; a clear pays the stage's whole reward.</summary>
    public long GoldSum { get; private set; }

    public int TotalEnemyCount { get; private set; }

    public int TotalEnemyKillCount { get; private set; }

    protected override bool HasFixedWave => true;
    protected override int? TicketId => (int)eCurrencyType.DUNGEON_TICKET_GOLD;
    protected override ePopupType? ReturnPopup => ePopupType.DUNGEON_GOLD;
    protected override string ExitSpeechKey => "R_AutoSpeech_DUNGEON_GOLD_EXIT_";
    protected override bool SavesAtOnce => false;

    long Reward => RewardRows[0].item_count;

    public bool CanVictory() => TotalEnemyKillCount >= TotalEnemyCount;

    public override void SetData()
    {
        base.SetData();
        ResetCountData();
    }

    public void ResetCountData()
    {
        (TotalEnemyCount, TotalEnemyKillCount) = ((int)SpecStage!.sub_arg, 0);
        OnKillCountChanged.Raise();
    }

    public override void AddKillCount()
    {
        TotalEnemyKillCount = Math.Min(TotalEnemyKillCount + 1, TotalEnemyCount);

        // The victory comes only with the despawn; the time must not run out before it.
        if (CanVictory()) timer?.Pause();
        OnKillCountChanged.Raise();
    }

    /// <summary>Called for each kill.</summary>
    public void AddGold() => GoldSum = Math.Min(GoldSum + 1 + Reward / TotalEnemyCount, Reward);

    protected override GameTask<bool> GrantRewards(List<RewardData> rewards)
    {
        ItemSystem.AddItem((int)eCurrencyType.GOLD, Reward, At, Detail, rewards);
        DropIcons((int)eCurrencyType.GOLD, Math.Clamp(GoldSum / GoldPerIcon, 1, MaxIcons));
        return new(true);
    }
}
