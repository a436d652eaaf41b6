namespace Com.Quillfen.Thornvalecrest;

/// <summary>Sent with every save. The device keeps a copy of the count, which start-up compares with the server's.</summary>
public sealed partial class PlayerAlwaysSave : IPlayerDataBase
{
    public void AddEnemyKillCount() => TotalMonsterKillCount++;
}
