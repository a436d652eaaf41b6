namespace Thornvale.Balance.Play;

/// <content>The duration and rewards of battles.</content>
sealed partial class Player
{
    // Measured in the running game, in game seconds. A wave takes a fixed time to gather; then an attack or skill hits four enemies, and
    // five enemies hit the hero. A boss's skill adds 50 % to its damage.
    const double WayToNextStage = 5.5, Gathering = 5.3, Reach = 4, EnemiesInReach = 5;
    const double BossEntrance = 5, ShortestDuel = 2, BossSkillFactor = 1.5;

    /// <summary>The seconds for the stage; null if the hero dies or the boss times out.</summary>
    double? Fight(int stage)
    {
        var fight = world[stage];
        double wave = Wave(fight), duel = fight.BossHp / damage;
        if (EnemiesInReach * fight.Harm * wave > body || BossSkillFactor * fight.BossHarm * duel > body || duel > bossTime) return null;
        return (WayToNextStage + fight.Waves * wave + (duel > 0 ? BossEntrance + Math.Max(ShortestDuel, duel) : 0)) / speed;
    }

    double Wave(World.Fight fight) => Gathering + fight.WaveHp / damage / Reach;

    /// <summary>Farms the waves of the last cleared stage.</summary>
    void Hunt(double seconds)
    {
        var fight = world[Math.Max(1, Stage - 1)];
        Loot(seconds * speed / Wave(fight) * fight.Kills / fight.Waves, Stage - 1);
    }

    void Loot(double kills, int stage)
    {
        double more = CloverValue / 1e4 + .012 * relic.Level;
        gold += kills * world.Drop(stage, eCurrencyType.GOLD) * (1 + more);
        smelt.Pay(kills * world.Drop(stage, eCurrencyType.SMELT_STONE));
        elixirs += 3 * kills * world.Drop(stage, eCurrencyType.ELIXIR_PHOENIX);
        Report(eMissionType.KILL_MONSTER, kills);
        Learn(kills * world.Experience(stage));
    }

    void Learn(double gained)
    {
        experience += gained;
        while (world.Data.SpecPlayerLevel.Get(Level) is { exp: > 0 } level && experience >= level.exp)
            (experience, Level) = (experience - level.exp, Level + 1);
    }
}
