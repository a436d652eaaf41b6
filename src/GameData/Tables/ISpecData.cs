namespace Thornvale.GameData.Tables;

/// <summary>One table of the game data.</summary>
public interface ISpecData<TKey, TRow>
{
    /// <summary>The rows in document order.</summary>
    IReadOnlyList<TRow> All { get; }

    /// <summary>The row with that key, or null. Throws for the key 0 or a null key.</summary>
    TRow? Get(TKey? key);

    TRow? this[TKey? key] { get; }
}
