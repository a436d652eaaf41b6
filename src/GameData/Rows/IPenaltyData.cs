namespace Thornvale.GameData.Rows;

/// <summary>The restrictions under which a stage is fought.</summary>
public interface IPenaltyData
{
    bool HasPenalty(eStagePenalty penalty);

    /// <param name="penaltyValue">The share by which the penalty raises something, 0 when it is not in force.</param>
    bool HasPenalty(eStagePenalty penalty, out float penaltyValue);

    /// <summary>The penalties in force, in the order in which screens list them.</summary>
    OrderedDictionary<eStagePenalty, float> dicValue { get; set; }
}
