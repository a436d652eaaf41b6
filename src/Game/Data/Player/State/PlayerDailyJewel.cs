namespace Com.Quillfen.Thornvalecrest;

/// <summary>The subscription of daily gems.</summary>
public sealed partial class PlayerDailyJewel : IPlayerDataBase
{
}
