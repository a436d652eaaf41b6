namespace Thornvale.Game.Data.Tables;

/// <summary>One source's contribution to a value, on one layer.</summary>
public interface IModifier
{
    double Value { get; }
    eStatMode Mode { get; }
    eStatLayerOrder Order { get; }

    /// <summary>Identifies the source. Modifiers with the same key are removed together.</summary>
    string? Key { get; }
}
