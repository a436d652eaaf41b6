/*
 * Holds a card's set group, with its material exp and cost each split into a basic and an up part.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCard : SpecRow
{
    public int set_group_id;
    public long basic_material_exp;
    public long up_material_exp;
    public long basic_cost;
    public long up_cost;
}
