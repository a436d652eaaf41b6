namespace Thornvale.Game.Data.Tables;

/// <summary>What one source adds to a value, and on which layer.</summary>
public interface IModifier
{
    double Value { get; }
    eStatMode Mode { get; }
    eStatLayerOrder Order { get; }

    /// <summary>Whose it is: all that share it are removed together.</summary>
    string? Key { get; }
}
