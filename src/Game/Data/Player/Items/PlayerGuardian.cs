namespace Com.Quillfen.Thornvalecrest;

/// <summary>The guardians and their blessings.</summary>
public sealed partial class PlayerGuardian : IPlayerDataBase
{
}
