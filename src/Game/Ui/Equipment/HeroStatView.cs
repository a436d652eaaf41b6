using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>
/// The hero's eight main stats with the weapon in hand; exchanging a weapon in another slot changes nothing here. They are polled,
/// because stats are computed on demand and hero effects and buffs change them without raising an event.
/// </summary>
public sealed class HeroStatView : Component
{
    const double Whole = 10_000;

    /// <summary>PERF: in frames, because computing them all takes long.</summary>
    const int PollEvery = Loop.FramesPerSecond / 10;

    static readonly (eStat Stat, Func<UnitStatModule, double> Read)[] Rows =
    [
        (eStat.atk_power, static stats => stats.GetDamage()),
        (eStat.skill_power_rate, static _ => HeroEffectSystem.ValueRate(eHeroEffect.SKILL_POWER_RATE_UP) * Whole),
        (eStat.max_hp, static stats => stats.GetMaxHp()),
        (eStat.hp_regen, static stats => stats.GetHpRegen()),
        (eStat.critical_rate, static stats => stats.GetCriticalRate() * Whole),
        (eStat.critical_damage_rate, static stats => stats.GetCriticalDamageRate() * Whole),
        (eStat.double_critical_rate, static stats => stats.GetDoubleCriticalRate() * Whole),
        (eStat.double_critical_damage_rate, static stats => stats.GetDoubleCriticalDamageRate() * Whole),
    ];

    List<CellStatView> listStatCell = null!;

    static UnitStatModule? Stats => InGameManager.Hero is { isModuleLoaded: true } hero ? hero.StatModule : null;

    public void InitView()
    {
        var stats = Stats;
        for (int i = 0; i < Rows.Length; i++) listStatCell[i].InitCell(Rows[i].Stat, stats is null ? 0 : Rows[i].Read(stats));
    }

    protected override void Update()
    {
        if (Time.Frame % PollEvery != 0 || Stats is not { } stats) return;
        for (int i = 0; i < Rows.Length; i++) listStatCell[i].UpdateView(Rows[i].Read(stats));
    }
}
