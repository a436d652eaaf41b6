using Google.Protobuf.Collections;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>Helpers for completing and reordering stored lists.</summary>
static class RepeatedFieldExtension
{
    /// <summary>Pads the list to the count. A longer list is left unchanged.</summary>
    public static void Fill<T>(this RepeatedField<T> list, int count, Func<T> create)
    {
        while (list.Count < count) list.Add(create());
    }

    public static void Fill<T>(this RepeatedField<T> list, int count, T value = default) where T : struct
    {
        while (list.Count < count) list.Add(value);
    }

    /// <summary>Pads a record's own presets to the required count and repairs each.</summary>
    public static void CheckPresets<T>(this RepeatedField<T> presets) where T : IPlayerDataBase, new()
    {
        presets.Fill(PDManager.PRESET_AMOUNT, static () => new T());
        foreach (var preset in presets) preset.CheckData();
    }

    /// <summary>A stable sort.</summary>
    public static void SortBy<T, TKey>(this RepeatedField<T> list, Func<T, TKey> key)
    {
        T[] sorted = [.. list.OrderBy(key)];
        list.Clear();
        list.AddRange(sorted);
    }

    /// <summary>Replaces the node's earlier level in the ids of a tree's learned nodes, which stay in order.</summary>
    /// <param name="levels">The ids of all levels of the node.</param>
    public static void Learn(this RepeatedField<int> ids, int id, IEnumerable<int> levels) => ids.Set(ids.Except(levels).Append(id).Order());

    /// <summary>Replaces the contents. The values may be a query over the list itself.</summary>
    public static void Set<T>(this RepeatedField<T> list, IEnumerable<T> values)
    {
        T[] copy = [.. values];
        list.Clear();
        list.AddRange(copy);
    }
}
