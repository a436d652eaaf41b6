/*
 * Gives the probability of a guardian bless grade.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuardianBlessProb : SpecRow
{
    public int grade;
    public int probability;
}
