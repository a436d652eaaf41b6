namespace Thornvale.Game.Battle.Modes;

/// <summary>The score of a battle against a boss that cannot fall: all damage dealt, and the row of the mode's damage table that it has reached.</summary>
/// <param name="phaseOf">The row's id for an amount of damage.</param>
sealed class DamageScore(Func<double, int> phaseOf)
{
    public double Total { get; private set; }

    public int Phase { get; private set; } = 1;

    public Callbacks OnPhaseChanged { get; } = new();

    public void Add(double damage)
    {
        Total += damage;
        int phase = phaseOf(Total);
        if (phase == Phase) return;

        Phase = phase;
        OnPhaseChanged.Raise();
    }
}
