namespace Thornvale.Game.Battle.Core;

/// <summary>A battle that is scored by the damage dealt to one boss.</summary>
public interface IDamageRace
{
    /// <summary>In the boss raid, only that of the current phase.</summary>
    double TotalDamage { get; }

    /// <summary>From 1: the id of the damage table's row that has been reached, or the raid boss's phase.</summary>
    int CurPhase { get; }

    Callbacks OnPhaseChanged { get; }
}

/// <summary>A damage race whose boss has hit points in each phase.</summary>
public interface IPhasedDamageRace : IDamageRace
{
    double PhaseHp { get; }

    bool IsPhaseChanging { get; }
}
