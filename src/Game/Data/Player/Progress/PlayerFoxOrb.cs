namespace Com.Quillfen.Thornvalecrest;

/// <summary>The fox orbs.</summary>
public sealed partial class PlayerFoxOrb : IPlayerDataBase
{
}
