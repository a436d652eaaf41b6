namespace Com.Quillfen.Thornvalecrest;

/// <summary>The meditation garden.</summary>
public sealed partial class PlayerMeditation : IPlayerDataBase
{
}
