namespace Thornvale.GameData.Tables;

/// <summary>One table of the game data.</summary>
public interface ISpecData<TKey, TRow>
{
    /// <summary>The rows in document order.</summary>
    IReadOnlyList<TRow> All { get; }

    /// <summary>The row with that key, or none. The key 0, or a missing text, is a mistake of the caller and throws.</summary>
    TRow? Get(TKey? key);

    TRow? this[TKey? key] { get; }
}
