using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>What one element says, in order. PERF: elements have a few attributes each, for which a dictionary is slow and large.</summary>
sealed class Attributes(int capacity = 0)
{
    (string Name, string Value)[] all = capacity == 0 ? [] : new (string, string)[capacity];

    public Attributes(Attributes other) : this(other.Count + 1)
    {
        other.all.AsSpan(0, other.Count).CopyTo(all);
        Count = other.Count;
    }

    public int Count { get; private set; }

    /// <summary>Null if there is none of that name.</summary>
    [DisallowNull]
    public string? this[string name]
    {
        get => IndexOf(name) is >= 0 and var index ? all[index].Value : null;
        set
        {
            int index = IndexOf(name);
            if (index < 0) Add(name, value);
            else all[index].Value = value;
        }
    }

    public bool Has(string name) => IndexOf(name) >= 0;

    /// <summary>Adds it unless there is one of that name.</summary>
    public void Suggest(string name, string value)
    {
        if (!Has(name)) Add(name, value);
    }

    /// <returns>The value of the removed attribute, or null if there was none.</returns>
    public string? Take(string name)
    {
        int index = IndexOf(name);
        if (index < 0) return null;
        string value = all[index].Value;
        Count--;
        Array.Copy(all, index + 1, all, index, Count - index);
        return value;
    }

    public ReadOnlySpan<(string Name, string Value)>.Enumerator GetEnumerator() => new ReadOnlySpan<(string Name, string Value)>(all, 0, Count).GetEnumerator();

    void Add(string name, string value)
    {
        if (Count == all.Length) Array.Resize(ref all, Count + 4);
        all[Count++] = (name, value);
    }

    int IndexOf(string name)
    {
        for (int i = 0; i < Count; i++)
            if (all[i].Name == name) return i;
        return -1;
    }
}
