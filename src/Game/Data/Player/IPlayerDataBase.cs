namespace Thornvale.Game.Data.Player;

/// <summary>
/// The record of a save category. Its three steps run in the order <see cref="CreateData"/>, <see cref="CheckData"/>,
/// <see cref="InitData"/>. The last two come at every start and once more when the dream borrows the record, so they rebuild
/// and never add; a record without a saved document meets them without the first.
/// </summary>
public interface IPlayerDataBase
{
    /// <summary>Prepares for play what isn't stored: indexes, subscriptions, values of the game data.</summary>
    void InitData() { }

    /// <summary>Completes and repairs what is stored, for example by what the game data have gained.</summary>
    void CheckData() { }

    /// <summary>Gives what a new player starts with.</summary>
    void CreateData() { }
}
