namespace Com.Quillfen.Thornvalecrest;

/// <summary>The wardrobe, and how far each grade has been surpassed.</summary>
public sealed partial class PlayerCostume : IPlayerDataBase
{
}
