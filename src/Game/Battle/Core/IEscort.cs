using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>A battle mode in which the hero protects a carriage.</summary>
public interface IEscort
{
    GemCarriage? Carriage { get; }
}
