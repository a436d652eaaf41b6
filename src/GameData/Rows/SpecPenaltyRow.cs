/*
 * Turns the penalty columns of a derived row into the dictionary that both HasPenalty methods
 * query. A derived class supplies the pairs through Penalties, and TidyData copies them into
 * dicValue. TidyData must run after the columns are filled, since dicValue starts out empty.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

/// <summary>A row that lists penalties with their values in ten-thousandths.</summary>
public abstract class SpecPenaltyRow : SpecRow, IPenaltyData, ITidyRow
{
    public OrderedDictionary<eStagePenalty, float> dicValue { get; set; } = [];

    protected abstract IEnumerable<(eStagePenalty Type, int Value)> Penalties { get; }

    public bool HasPenalty(eStagePenalty penalty) => dicValue.ContainsKey(penalty);

    public bool HasPenalty(eStagePenalty penalty, out float penaltyValue) => dicValue.TryGetValue(penalty, out penaltyValue);

    public void TidyData()
    {
        // Starting from a fresh dictionary lets TidyData run again without meeting its own keys.
        dicValue = [];
        // Add keeps the order of Penalties and throws on a repeated type; NONE marks an empty
        // slot, and a value of 1500 becomes about 0.15.
        foreach (var (type, value) in Penalties)
            if (type != eStagePenalty.NONE)
                dicValue.Add(type, value * 0.0001f);
    }
}
