namespace Com.Quillfen.Thornvalecrest;

/// <summary>Helmets, shirts, necklaces and rings.</summary>
public sealed partial class PlayerArmor : IPlayerDataBase
{
}
