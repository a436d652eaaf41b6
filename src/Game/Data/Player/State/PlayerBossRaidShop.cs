namespace Com.Quillfen.Thornvalecrest;

/// <summary>The shop of the boss raid.</summary>
public sealed partial class PlayerBossRaidShop : IPlayerDataBase
{
}
