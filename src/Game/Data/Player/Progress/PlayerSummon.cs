namespace Com.Quillfen.Thornvalecrest;

/// <summary>The levels of the draws.</summary>
public sealed partial class PlayerSummon : IPlayerDataBase
{
    /// <summary>All draws of equipment and pets.</summary>
    public long GetSummonByJewelTotalCount() =>
        Summons.Where(static summon => summon.Type is nameof(eSummonType.EQUIPMENT) or nameof(eSummonType.PET)).Sum(static summon => summon.AccSummonCount);
}
