namespace Com.Quillfen.Thornvalecrest;

/// <summary>The pets.</summary>
public sealed partial class PlayerPet : IPlayerDataBase
{
}
