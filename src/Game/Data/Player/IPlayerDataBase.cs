namespace Thornvale.Game.Data.Player;

/// <summary>
/// The record of a save category. Its steps run in the order <see cref="CreateData"/>, <see cref="CheckData"/>, <see cref="InitData"/>. The
/// last two run at every start and again when the dream shares the record, so they must be idempotent. They also run without the first for
/// a record that has no saved document.
/// </summary>
public interface IPlayerDataBase
{
    /// <summary>Builds the runtime state: indexes, subscriptions and cached table values.</summary>
    void InitData() { }

    /// <summary>Completes and repairs the stored state, for example after rows were added to the tables.</summary>
    void CheckData() { }

    /// <summary>Sets up a new player's state.</summary>
    void CreateData() { }
}
