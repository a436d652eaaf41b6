using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

/// <summary>A row of the game data, found by its number. Its public fields are the columns of its table.</summary>
public abstract class SpecRow : ISpecRow<int>
{
    public int id;

    int ISpecRow<int>.Key => id;

    public override string ToString() => $"{GetType().Name} {id}";
}
