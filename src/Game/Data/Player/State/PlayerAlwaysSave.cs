namespace Com.Quillfen.Thornvalecrest;

/// <summary>What travels with every save. The device keeps a copy, and a start that finds another count reports it.</summary>
public sealed partial class PlayerAlwaysSave : IPlayerDataBase
{
    public void AddEnemyKillCount() => TotalMonsterKillCount++;
}
