/*
 * Describes a meditation quote with its emotion, the condition that activates it and its
 * deactivate_group_id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMeditationQuote : SpecRow
{
    public int type;
    public int group_id;
    public eMeditationQuoteActivateType activation_type;
    public int activation_value_1;
    public int deactivate_group_id;
    public int emotion;
    public string? quote;
}
