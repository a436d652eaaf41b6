namespace Com.Quillfen.Thornvalecrest;

/// <summary>What the hero wears, and the sets he can change into.</summary>
public sealed partial class PlayerDungeonPreset : IPlayerDataBase
{
}
