using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

/// <summary>A row of the game data, found by its number. Its public fields are the columns of its table.</summary>
[GeneratorSpecData]
public abstract class SpecRow : ISpecRow<int>
{
    [GeneratorId(nameof(id), typeof(int))] public int id;

    int ISpecRow<int>.Key => id;

    public override string ToString() => $"{GetType().Name} {id}";
}
