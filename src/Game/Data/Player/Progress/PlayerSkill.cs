namespace Com.Quillfen.Thornvalecrest;

/// <summary>The levels of the skills.</summary>
public sealed partial class PlayerSkill : IPlayerDataBase
{
}
