namespace Com.Quillfen.Thornvalecrest;

/// <summary>Who is away on which errand.</summary>
public sealed partial class PlayerDispatch : IPlayerDataBase
{
}
