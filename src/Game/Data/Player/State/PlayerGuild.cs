namespace Com.Quillfen.Thornvalecrest;

/// <summary>Membership, and the shop of the guild.</summary>
public sealed partial class PlayerGuild : IPlayerDataBase
{
}
