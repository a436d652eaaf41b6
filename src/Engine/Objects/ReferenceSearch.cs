using System.Runtime.InteropServices;

namespace Thornvale.Engine.Objects;

/// <summary>
/// PERF: the lists' own searches call the virtual Equals of components and objects for every item, which takes 2 % of the heaviest fight.
/// </summary>
static class ReferenceSearch
{
    /// <summary>Searches from the end, where the short-lived items are. Returns -1 if the list lacks the item.</summary>
    public static int IndexOfSame<T>(this List<T> list, T item) where T : class
    {
        var items = CollectionsMarshal.AsSpan(list);
        for (int i = items.Length - 1; i >= 0; i--)
            if (ReferenceEquals(items[i], item)) return i;
        return -1;
    }

    public static void RemoveSame<T>(this List<T> list, T item) where T : class
    {
        if (list.IndexOfSame(item) is >= 0 and var index) list.RemoveAt(index);
    }
}
