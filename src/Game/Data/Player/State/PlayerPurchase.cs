namespace Com.Quillfen.Thornvalecrest;

/// <summary>What was bought for money.</summary>
public sealed partial class PlayerPurchase : IPlayerDataBase
{
}
