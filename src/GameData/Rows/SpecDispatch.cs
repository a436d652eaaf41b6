/*
 * Describes a dispatch by its region, unlock level, duration in seconds, costume conditions and
 * rewards; the exp, fame and gift point columns have max_ partners, and the fame ones also have
 * _up columns.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatch : SpecRow
{
    public string? key;
    public eDispatchRegionType region;
    public long exp_dispatch;
    public long max_exp_dispatch;
    public int exp_fame_item_id;
    public long exp_fame;
    public long exp_fame_up;
    public long max_exp_fame;
    public long max_exp_fame_up;
    public long gift_point;
    public long max_gift_point;
    public int unlock_level;
    public eDispatchCostumeCondition costume_condition_hard_1;
    public eDispatchCostumeCondition costume_condition_hard_2;
    public long time_sec;
}
