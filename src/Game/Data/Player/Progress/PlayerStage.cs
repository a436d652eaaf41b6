namespace Com.Quillfen.Thornvalecrest;

/// <summary>How far the hero has come.</summary>
public sealed partial class PlayerStage : IPlayerDataBase
{
}
