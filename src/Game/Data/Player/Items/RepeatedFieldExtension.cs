using Google.Protobuf.Collections;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>Repairs of stored lists.</summary>
static class RepeatedFieldExtension
{
    /// <summary>Adds until there are so many; what is there stays, also when it is more.</summary>
    public static void Fill<T>(this RepeatedField<T> list, int count, Func<T> create)
    {
        while (list.Count < count) list.Add(create());
    }

    public static void Fill<T>(this RepeatedField<T> list, int count, T value = default) where T : struct
    {
        while (list.Count < count) list.Add(value);
    }

    /// <summary>Brings the loadouts that a record keeps of its own to their number and size.</summary>
    public static void CheckPresets<T>(this RepeatedField<T> presets) where T : IPlayerDataBase, new()
    {
        presets.Fill(PDManager.PRESET_AMOUNT, static () => new T());
        foreach (var preset in presets) preset.CheckData();
    }

    /// <summary>Equal ones keep their order.</summary>
    public static void SortBy<T, TKey>(this RepeatedField<T> list, Func<T, TKey> key)
    {
        T[] sorted = [.. list.OrderBy(key)];
        list.Clear();
        list.AddRange(sorted);
    }

    /// <summary>Puts other values into the place of all old ones.</summary>
    public static void Set<T>(this RepeatedField<T> list, IEnumerable<T> values)
    {
        T[] copy = [.. values];
        list.Clear();
        list.AddRange(copy);
    }
}
