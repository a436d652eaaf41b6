namespace Thornvale.GameData.Tables;

/// <summary>A row that its table finds by a key.</summary>
public interface ISpecRow<TKey>
{
    TKey? Key { get; }
}

/// <summary>A row that works something out as soon as it has been read.</summary>
public interface ITidyRow
{
    void TidyData();
}
