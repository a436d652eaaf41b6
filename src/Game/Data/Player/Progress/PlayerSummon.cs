namespace Com.Quillfen.Thornvalecrest;

/// <summary>The levels of the draws.</summary>
public sealed partial class PlayerSummon : IPlayerDataBase
{
}
