namespace Com.Quillfen.Thornvalecrest;

/// <summary>How far each dungeon is cleared, and its high scores.</summary>
public sealed partial class PlayerDungeon : IPlayerDataBase
{
}
