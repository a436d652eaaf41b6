using System.Globalization;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecStage : SpecRow
{
    public eStageType stage_type;
    public eStageSubType stage_sub_type;
    public int stage_order;
    public int chapter_order;
    public int spawn_group_id;
    public int drop_group_id;
    public int reward_group_id;
    public long hp_multiplier;
    public long hp_multiplier_2;
    public long atk_multiplier;
    public long atk_multiplier_2;
    public long sub_arg;
    public int time;
    public int exp;
    public string? bg_resource;
    public string? sound_resource;
    public string? amb_sound_resource;

    double atkMultiplierResult, hpMultiplierResult;
    int maxWaveCount;

    internal SpecTables Tables { get; set; } = null!;

    /// <summary>A main stage's region, from 1. The names of their backgrounds end in it, as in "BG_Dusk_3".</summary>
    public int Region => int.Parse(bg_resource.AsSpan(bg_resource!.LastIndexOf('_') + 1), CultureInfo.InvariantCulture);

    public double AtkMultiplier => atkMultiplierResult != 0 ? atkMultiplierResult : atkMultiplierResult = StatMultiplier(eStat.atk_power);

    public double HpMultiplier => hpMultiplierResult != 0 ? hpMultiplierResult : hpMultiplierResult = StatMultiplier(eStat.max_hp);

    public int MaxWaveCount =>
        maxWaveCount != 0 ? maxWaveCount : maxWaveCount = Tables.SpecSpawn.Rows(static spawn => spawn.group_id, spawn_group_id)
            .Max(spawn => spawn.wave_step);

    /// <summary>
    /// The enemies' stat factor: the product of this stage's growth and that of all earlier stages of its type. Only the result is
    /// rounded, and it depends on the order of the factors.
    /// </summary>
    public double StatMultiplier(eStat stat)
    {
        if (stat is not (eStat.max_hp or eStat.atk_power)) return 1;

        double multiplier = Step(this, stat);
        foreach (var stage in Tables.SpecStage.All)
            if (stage.stage_type == stage_type && stage.stage_order < stage_order)
                multiplier *= Step(stage, stat);
        return Math.Round(multiplier, 2, MidpointRounding.ToEven);
    }

    static double Step(SpecStage stage, eStat stat) => stat == eStat.max_hp
        ? Percent(stage.hp_multiplier) * Percent(stage.hp_multiplier_2)
        : Percent(stage.atk_multiplier) * Percent(stage.atk_multiplier_2);

    static double Percent(long growth) => growth * 0.01 + 1;
}
