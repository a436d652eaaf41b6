namespace Com.Quillfen.Thornvalecrest;

/// <summary>The souvenirs of the dream.</summary>
public sealed partial class PlayerSouvenir : IPlayerDataBase
{
}
