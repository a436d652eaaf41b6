namespace Com.Quillfen.Thornvalecrest;

/// <summary>The shop of the martial-arts league.</summary>
public sealed partial class PlayerLeagueShop : IPlayerDataBase
{
}
