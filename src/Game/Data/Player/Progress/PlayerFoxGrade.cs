namespace Com.Quillfen.Thornvalecrest;

/// <summary>The rank among the foxes.</summary>
public sealed partial class PlayerFoxGrade : IPlayerDataBase
{
}
