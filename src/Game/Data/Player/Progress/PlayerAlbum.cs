namespace Com.Quillfen.Thornvalecrest;

/// <summary>The levels of the album.</summary>
public sealed partial class PlayerAlbum : IPlayerDataBase
{
}
