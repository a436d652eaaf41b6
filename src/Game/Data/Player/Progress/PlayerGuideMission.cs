namespace Com.Quillfen.Thornvalecrest;

/// <summary>The mission that leads the player on.</summary>
public sealed partial class PlayerGuideMission : IPlayerDataBase
{
}
