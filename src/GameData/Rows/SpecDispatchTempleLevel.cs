namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchTempleLevel
{
    public int id;
    public int level;
    public long need_fame;
}
