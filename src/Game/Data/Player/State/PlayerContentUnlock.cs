namespace Com.Quillfen.Thornvalecrest;

/// <summary>Which contents are open.</summary>
public sealed partial class PlayerContentUnlock : IPlayerDataBase
{
}
