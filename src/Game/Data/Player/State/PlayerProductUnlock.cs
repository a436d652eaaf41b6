namespace Com.Quillfen.Thornvalecrest;

/// <summary>Which offers the shop has made.</summary>
public sealed partial class PlayerProductUnlock : IPlayerDataBase
{
}
