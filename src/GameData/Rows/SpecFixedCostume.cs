namespace Thornvale.GameData.Rows;

public sealed partial class SpecFixedCostume
{
    public int id;
    public int draw_order;
    public int costume_id;
}
