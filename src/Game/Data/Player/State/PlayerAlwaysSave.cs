namespace Com.Quillfen.Thornvalecrest;

/// <summary>What travels with every save.</summary>
public sealed partial class PlayerAlwaysSave : IPlayerDataBase
{
}
