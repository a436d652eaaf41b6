namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuardianBlessProb
{
    public int id;
    public int grade;
    public int probability;
}
