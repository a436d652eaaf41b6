namespace Thornvale.GameData.Rows;

public sealed partial class SepcGuildEmblem
{
    public int id;
    public int group_id;
    public int order;
}
