namespace Com.Quillfen.Thornvalecrest;

/// <summary>The steps of the passes that open by progress.</summary>
public sealed partial class PlayerPass : IPlayerDataBase
{
}
