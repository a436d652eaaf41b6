namespace Thornvale.GameData.Rows;

public sealed partial class SpecStage
{
    public int id;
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
}
