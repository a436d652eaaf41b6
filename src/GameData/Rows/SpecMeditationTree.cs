namespace Thornvale.GameData.Rows;

public sealed partial class SpecMeditationTree : SpecTreeRow
{
    public long point_cost;
    public long meditation_total_time;

    /// <summary>The minutes to pay for ending a training now. Every minute that has begun counts, before any time reduction.</summary>
    /// <param name="share">The share of the training that is still to run. Single precision: client and server must round alike.</param>
    public long MinutesToPay(float share) => (long)(meditation_total_time / 60_000 * share) + 1;
}
