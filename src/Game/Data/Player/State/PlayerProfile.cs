namespace Com.Quillfen.Thornvalecrest;

/// <summary>Who the player is, when he came, and what the day still holds for him.</summary>
public sealed partial class PlayerProfile : IPlayerDataBase
{
}
