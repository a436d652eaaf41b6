namespace Thornvale.GameData.Rows;

public sealed partial class SpecMeditationTree : SpecRow
{
    public int group_id;
    public int level;
    public string? group_name;
    public string? group_icon;
    public int column;
    public int row;
    public long point_cost;
    public long meditation_total_time;
    public eHeroEffect upgrade_type;
    public int upgrade_value;
    public int next_group_id_1;
    public int next_group_id_2;
    public int next_group_id_3;

    /// <summary>The minutes to pay for ending a training now. Every minute that has begun counts, before any time reduction.</summary>
    /// <param name="share">The share of the training that is still to run. Single precision: client and server must round alike.</param>
    public long MinutesToPay(float share) => (long)(meditation_total_time / 60_000 * share) + 1;
}
