/*
 * Gives each layer name its own bit in the order of first use, from a list shared by the whole
 * program, so that sets of layers combine and compare as plain integers.
 */
namespace Thornvale.Engine.Space;

/// <summary>A set of named layers. Colliders lie on one, triggers and rays look for several.</summary>
public readonly record struct Layers(uint Bits)
{
    static readonly List<string> Names = [];

    public static readonly Layers None = new(0);
    public static readonly Layers All = new(uint.MaxValue);

    public static Layers Named(string name)
    {
        int index = Names.IndexOf(name);
        if (index < 0)
        {
            // A shift by 32 would wrap around to the first layer's bit.
            if (Names.Count == 32) throw new InvalidOperationException($"Layer '{name}' is one too many: there are 32.");
            index = Names.Count;
            Names.Add(name);
        }
        return new Layers(1u << index);
    }

    public bool Meets(Layers other) => (Bits & other.Bits) != 0;

    public static Layers operator |(Layers a, Layers b) => new(a.Bits | b.Bits);

    public override string ToString()
    {
        // A lambda in a struct cannot capture the struct's own members.
        uint bits = Bits;
        return Bits == uint.MaxValue ? "all" : string.Join('|', Names.Where((_, i) => (bits & (1u << i)) != 0));
    }
}
