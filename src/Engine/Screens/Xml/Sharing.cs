using System.Runtime.InteropServices;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>
/// PERF: returns one instance for all equal values, since each use of a piece repeats what its elements say. All templates together take 18 MB
/// in place of 42.
/// </summary>
sealed class Sharing
{
    readonly HashSet<object> values = [];
    readonly HashSet<List<Type>> components = new(new SameItems<Type>());
    readonly HashSet<List<Setting>> settings = new(new SameItems<Setting>());

    public T Share<T>(T value) where T : class => Share(value, values);

    /// <summary>The result may not be changed any more.</summary>
    public List<Type> Share(List<Type> list) => Share(Compact(list), components);

    /// <inheritdoc cref="Share(List{Type})"/>
    public List<Setting> Share(List<Setting> list)
    {
        bool isOfPlan = false;
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i].HoldsPlan) isOfPlan = true;
            else list[i] = Share(list[i]);
        }
        return isOfPlan ? Compact(list) : Share(Compact(list), settings);
    }

    /// <summary>The list without spare room; one instance for all empty ones.</summary>
    public static List<T> Compact<T>(List<T> list)
    {
        list.TrimExcess();
        return list.Count == 0 ? Shared<T>.Empty : list;
    }

    static T Share<T, TKnown>(T value, HashSet<TKnown> known) where T : class, TKnown where TKnown : class
    {
        if (known.TryGetValue(value, out var equal)) return (T)equal;
        known.Add(value);
        return value;
    }

    static class Shared<T>
    {
        public static readonly List<T> Empty = [];
    }

    sealed class SameItems<T> : IEqualityComparer<List<T>>
    {
        public bool Equals(List<T>? a, List<T>? b) => CollectionsMarshal.AsSpan(a).SequenceEqual(CollectionsMarshal.AsSpan(b), EqualityComparer<T>.Default);

        public int GetHashCode(List<T> list)
        {
            var hash = new HashCode();
            foreach (var item in list) hash.Add(item);
            return hash.ToHashCode();
        }
    }
}
