using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>A unit's HP: damage, healing and regeneration.</summary>
public sealed class UnitParameter
{
    /// <summary>At or below this the unit is dead.</summary>
    const double MinHp = .9;

    readonly UnitStatModule _statModule;
    readonly UnitBase _unit;
    readonly Action onMaxHp, onRegen;
    readonly Restartable regeneration = new();
    double prevMaxHp;

    public UnitParameter(UnitBase unit, UnitStatModule statModule)
    {
        _unit = unit;
        _statModule = statModule;
        (onMaxHp, onRegen) = (UpdateWhenMaxHpUpdated, UpdateHPRegen);
        Begin();
    }

    public Callbacks OnHpUpdated { get; set; } = new();
    public double Hp { get; private set; }

    /// <summary>Computed on every read.</summary>
    public double MaxHp => _statModule.GetMaxHp(null);

    /// <summary>Restores full health and starts regeneration; runs at every spawn.</summary>
    internal void Begin()
    {
        OnHpUpdated.Clear();
        Hp = prevMaxHp = Capped(MaxHp);
        AddAllListener();
        _ = HPRegen();
    }

    public void Damage(double damage)
    {
        Hp -= Capped(InGameManager.Battle?.FixedDamageTo(_unit) ?? damage);
        if (Hp <= MinHp)
        {
            Hp = 0;
            UnitSpawner.SetDeath(_unit);
        }
        OnHpUpdated.Raise();
    }

    /// <summary>Does not check whether the unit is dead; callers do.</summary>
    public void Heal(double value)
    {
        // Reading MaxHp applies a pending change of the maximum, which rescales Hp; so it must be read first.
        double max = MaxHp;
        Hp = Math.Min(Hp + value, max);
        OnHpUpdated.Raise();
    }

    /// <summary>Keeps the HP fraction when the maximum changes.</summary>
    public void UpdateWhenMaxHpUpdated()
    {
        double max = MaxHp;
        if (max == prevMaxHp) return;
        Hp *= max / prevMaxHp;
        prevMaxHp = max;
        OnHpUpdated.Raise();
    }

    public void UpdateHPRegen() => _ = HPRegen();

    public void AddAllListener() => Listen(true);

    public void RemoveAllListener() => Listen(false);

    public void Clear()
    {
        RemoveAllListener();
        regeneration.End();
    }

    void Listen(bool isOn)
    {
        ToStat(eStat.max_hp, onMaxHp);
        ToStat(eStat.max_hp_rate, onMaxHp);
        ToStat(eStat.hp_regen, onRegen);
        ToStat(eStat.hp_regen_rate, onRegen);
        if (_unit.UnitType != eUnitType.HERO) return;
        ToEffect(eHeroEffect.MAX_HP_RATE_UP, onMaxHp);
        ToEffect(eHeroEffect.HP_REGEN_RATE_UP, onRegen);

        void ToStat(eStat stat, Action listener)
        {
            if (isOn) _statModule.AddListener(stat, listener);
            else _statModule.RemoveListener(stat, listener);
        }

        void ToEffect(eHeroEffect effect, Action listener)
        {
            if (isOn) HeroEffectSystem.AddListener(effect, listener);
            else HeroEffectSystem.RemoveListener(effect, listener);
        }
    }

    async GameTask HPRegen()
    {
        var run = regeneration.Begin();
        while (await run.Seconds(1) && _unit != null && Hp > 0) Guard.Run(Regenerate, this);
    }

    static void Regenerate(UnitParameter own) => own.Heal(own._statModule.GetHpRegen(null));

    static double Capped(double value) => Facade.IsDoubleMax(value) ? Facade.DOUBLE_MAX : value;
}
