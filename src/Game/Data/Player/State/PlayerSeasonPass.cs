namespace Com.Quillfen.Thornvalecrest;

/// <summary>The pass of the season.</summary>
public sealed partial class PlayerSeasonPass : IPlayerDataBase
{
}
