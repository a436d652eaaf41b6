namespace Com.Quillfen.Thornvalecrest;

/// <summary>The level of the hero.</summary>
public sealed partial class PlayerLevel : IPlayerDataBase
{
}
