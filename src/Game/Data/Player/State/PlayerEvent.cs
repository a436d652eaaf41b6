namespace Com.Quillfen.Thornvalecrest;

/// <summary>How far the events have come.</summary>
public sealed partial class PlayerEvent : IPlayerDataBase
{
}
