/*
 * Ties a dream season to its theme and pass group.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDreamInfo : SpecRow
{
    public int season_number;
    public int theme_type;
    public int pass_group_id;
}
