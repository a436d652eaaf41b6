namespace Com.Quillfen.Thornvalecrest;

/// <summary>The tree of traits.</summary>
public sealed partial class PlayerTrait : IPlayerDataBase
{
}
