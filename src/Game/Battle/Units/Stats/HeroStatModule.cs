using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>The hero's stats. Four models apply training, weapons, armour and fox orbs; all other growth arrives as hero effects.</summary>
public sealed partial class HeroStatModule : UnitStatModule
{
    const int BaseStats = 101;

    readonly HeroTrainStatModel trainModel = new();
    readonly HeroWeaponStatModel weaponModel = new();
    readonly HeroArmorStatModel armorModel = new();
    readonly HeroFoxOrbStatModel foxOrbModel = new();

    static HeroStatModule() => StaticState.ResetBy(static () => (lastHeroTotalPower, isSkipShowingTotalPowerInThisFrame) = (0, false));

    /// <summary>The total power at this moment, or 0 without a hero.</summary>
    public static double TotalPower => InGameManager.Hero?.StatModule.GetTotalPower() ?? 0;

    /// <summary>The total power at the end of the previous frame, which the power popup compares against.</summary>
    public static double lastHeroTotalPower { get; private set; }

    public static bool isSkipShowingTotalPowerInThisFrame { get; private set; }

    /// <summary>Suppresses the power popup until the end of this frame.</summary>
    public static void SkipShowingTotalPowerInThisFrame() => isSkipShowingTotalPowerInThisFrame = true;

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        InitComplete = false;
        trainModel.InitModel(this);
        weaponModel.InitModel(this);
        armorModel.InitModel(this);
        foxOrbModel.InitModel(this);
        InitComplete = true;
        TechDebug.Log($"{this}\n{HeroEffectSystem.Describe()}");
    }

    public override void SetBaseValue()
    {
        foreach (var (stat, value) in SpecCall.GetStatById(BaseStats)!.DicStat) SetBaseValue(stat, value);
    }

    public override void Clear()
    {
        trainModel.RemoveAllListener();
        weaponModel.RemoveAllListener();
        armorModel.RemoveAllListener();
        foxOrbModel.RemoveAllListener();
        base.Clear();
    }

    /// <summary>Suspends the equipment models during a bulk change; <see cref="SetUpdateUnlock"/> recomputes them once.</summary>
    public void SetUpdateLock()
    {
        weaponModel.SetUpdateLock();
        armorModel.SetUpdateLock();
    }

    public void SetUpdateUnlock()
    {
        weaponModel.SetUpdateUnlock();
        armorModel.SetUpdateUnlock();
    }

    public void UpdateHeroTotalPower()
    {
        if (InGameManager.Hero is { } hero && hero != null) lastHeroTotalPower = hero.StatModule.GetTotalPower();
    }

    protected override void LateUpdate()
    {
        if (InitComplete) UpdateHeroTotalPower();
        isSkipShowingTotalPowerInThisFrame = false;
    }
}
