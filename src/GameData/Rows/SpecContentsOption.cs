/*
 * Holds an integer option found by name; it implements ISpecRow itself because SpecRow would key
 * it by an int id instead of text.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

[GeneratorSpecData]
public sealed partial class SpecContentsOption : ISpecRow<string>
{
    [GeneratorId(nameof(key), typeof(string))] public string? key;
    public int value;

    string? ISpecRow<string>.Key => key;

    public override string ToString() => $"{nameof(SpecContentsOption)} {key}";
}
