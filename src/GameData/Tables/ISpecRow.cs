namespace Thornvale.GameData.Tables;

/// <summary>A row that its table finds by a key.</summary>
public interface ISpecRow<TKey>
{
    TKey? Key { get; }
}

/// <summary>A row with a hook that runs right after it has been read.</summary>
public interface ITidyRow
{
    void TidyData();
}
