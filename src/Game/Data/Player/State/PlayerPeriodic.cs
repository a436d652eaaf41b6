namespace Com.Quillfen.Thornvalecrest;

/// <summary>The running timers.</summary>
public sealed partial class PlayerPeriodic : IPlayerDataBase
{
}
