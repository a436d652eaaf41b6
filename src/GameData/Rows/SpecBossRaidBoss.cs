/*
 * Describes a raid boss by its weapon penalties and its weak and reg attributes.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidBoss : SpecPenaltyRow
{
    public eStagePenalty weapon_penalty_1;
    public eStagePenalty weapon_penalty_2;
    public eStagePenalty weapon_penalty_3;
    public int weak_attribute;
    public int weak_value;
    public int reg_attribute;
    public int reg_value;

    /// <summary>
    /// The columns must differ unless they are NONE, because TidyData adds them as dictionary keys;
    /// they have no share, hence the value 0.
    /// </summary>
    protected override IEnumerable<(eStagePenalty, int)> Penalties => [(weapon_penalty_1, 0), (weapon_penalty_2, 0), (weapon_penalty_3, 0)];
}
