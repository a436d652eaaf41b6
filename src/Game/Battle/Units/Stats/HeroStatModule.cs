using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The stats of the hero. Four models keep them in step with what he has trained, holds, wears and collects; the other growth comes as hero
/// effects.
/// </summary>
public sealed class HeroStatModule : UnitStatModule
{
    readonly HeroTrainStatModel trainModel = new();
    readonly HeroWeaponStatModel weaponModel = new();
    readonly HeroArmorStatModel armorModel = new();
    readonly HeroFoxOrbStatModel foxOrbModel = new();

    /// <summary>Of the long rise that was told of in this frame.</summary>
    static double? riseBegin;

    static HeroStatModule() =>
        StaticState.ResetBy(static () => (lastHeroTotalPower, isSkipShowingTotalPowerInThisFrame, riseBegin) = (0, false, null));

    /// <summary>At the end of the last frame: a rise is told against it.</summary>
    public static double lastHeroTotalPower { get; private set; }

    public static bool isSkipShowingTotalPowerInThisFrame { get; private set; }

    /// <summary>Keeps a rise of the hero's power in this frame to itself.</summary>
    public static void SkipShowingTotalPowerInThisFrame() => isSkipShowingTotalPowerInThisFrame = true;

    /// <summary>Tells of a rise that took many frames, as that of a held button does, also in a frame that keeps its own to itself.</summary>
    public static void ShowTotalPowerSince(double powerBefore)
    {
        // Letting go of a held button clicks once more, which belongs to the same rise.
        riseBegin ??= powerBefore;
        double last = lastHeroTotalPower;
        (lastHeroTotalPower, isSkipShowingTotalPowerInThisFrame) = (riseBegin.Value, false);
        PopupManager.ShowTotalPower();
        lastHeroTotalPower = last;
    }

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        InitComplete = false;
        trainModel.InitModel(this);
        weaponModel.InitModel(this);
        armorModel.InitModel(this);
        foxOrbModel.InitModel(this);
        InitComplete = true;
    }

    public override void Clear()
    {
        trainModel.RemoveAllListener();
        weaponModel.RemoveAllListener();
        armorModel.RemoveAllListener();
        foxOrbModel.RemoveAllListener();
        base.Clear();
    }

    /// <summary>For the time of a bulk change, which would else count everything anew at each step.</summary>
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
        (isSkipShowingTotalPowerInThisFrame, riseBegin) = (false, null);
    }
}
