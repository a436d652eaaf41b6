namespace Com.Quillfen.Thornvalecrest;

/// <summary>The relics, and which ones are worn.</summary>
public sealed partial class PlayerRelic : IPlayerDataBase
{
}
