/*
 * Describes a step of a scenario; order places it within its group_id, and the action columns say
 * what its actor does, with optional sound and music.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecScenario : SpecRow
{
    public int group_id;
    public string? step_key;
    public int order;
    public eScenarioMainType main_type;
    public eScenarioSubType sub_type;
    public eScenarioActor action_actor;
    public string? action_key;
    public string? action_subkey;
    public int action_value;
    public string? sfx;
    public string? bgm;
}
