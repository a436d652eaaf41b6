namespace Com.Quillfen.Thornvalecrest;

/// <summary>The weapons.</summary>
public sealed partial class PlayerWeapon : IPlayerDataBase
{
}
