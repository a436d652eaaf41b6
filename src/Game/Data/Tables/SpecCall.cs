using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>
/// All questions to the game data. Rows come in document order; a question for one row gives the first that fits or none;
/// a list that isn't said to be new belongs to its table and must not be changed.
/// </summary>
public static partial class SpecCall
{
    public static SpecDataManager Spec => SpecDataManager.Instance!;

    public static int Option(eOption option) => Spec.GetOption(option);
}
