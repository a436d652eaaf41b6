namespace Thornvale.GameData.Rows;

public sealed partial class SpecContentsOption
{
    public string? key;
    public int value;
}
