namespace Thornvale.Balance.Tables;

/// <summary>
/// How enemies grow. A stage row holds whole percentages, each on top of the stage before, so the factor of a stage is
/// the product of all steps up to it.
/// </summary>
public sealed class Growth
{
    public static readonly Growth Hp = new(HpSum), Attack = new(AtkSum);

    readonly int[] steps = new int[Stages + 1];
    readonly double[] factors = new double[Stages + 1];

    Growth(Func<double, double> sum)
    {
        factors[0] = 1;
        for (int s = 1; s <= Stages; s++)
        {
            steps[s] = (int)sum(s) - (int)sum(s - 1);
            factors[s] = factors[s - 1] * (1 + steps[s] * .01);
        }
    }

    public int Step(int stage) => steps[stage];

    public double Factor(int stage) => factors[Math.Min(stage, Stages)];

    /// <summary>The steps of a dungeon whose level n must be as strong as the given main stages.</summary>
    public IEnumerable<int> Follow(IEnumerable<int> stages)
    {
        double reached = 1;
        foreach (int stage in stages)
        {
            int step = (int)Math.Round((Factor(stage) / reached - 1) * 100);
            reached *= 1 + step * .01;
            yield return step;
        }
    }
}
