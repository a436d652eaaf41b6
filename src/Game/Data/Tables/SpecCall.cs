namespace Thornvale.Game.Data.Tables;

/// <summary>
/// Queries over the game data. Rows come in document order, and a single-row query returns the first match or null. Unless documented as
/// new, a returned list belongs to its table and must not be modified.
/// </summary>
public static partial class SpecCall
{
    public static SpecDataManager Spec => SpecDataManager.Instance!;

    public static int Option(eOption option) => Spec.GetOption(option);
}
