using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Uses the guardian skill. Shows the gauge while it charges, and the skill's progress while it plays.</summary>
public sealed class SkillButtonGuardian : Component
{
    const float ChargeTime = .4f, PlayTime = 1, LastPhase = 10;

    // Set by the template.
    Image imgGuardian = null!, switchingGuageFillOn = null!, switchingGuageFillOff = null!;
    SceneObject goCoolOn = null!, goCoolOff = null!, goReady = null!;
    Label textSwitchingGuage = null!;

    static HeroGuardianModule? Guardian => InGameManager.Hero is { isModuleLoaded: true } hero ? hero.Module<HeroGuardianModule>() : null;

    /// <summary>Hides the button in battles where the player cannot use a guardian.</summary>
    public void InitData()
    {
        var guardian = InGameManager.BattleMode == eBattleMode.SCENARIO ? null : Guardian?.GuardianSkill?.BindedData;
        Object.SetActive(guardian is not null);
        if (guardian is null) return;

        imgGuardian.Picture = ResourceManager.GetSprite(guardian.Spec.icon ?? "");
        UpdateSwitchingGuage();
    }

    public void UpdateSwitchingGuage()
    {
        if (Guardian is not { GuardianSkill: { } skill } module) return;
        if (skill.Pending && !goCoolOn.IsActiveSelf) switchingGuageFillOn.Share = 0;
        if (!skill.Pending && !goCoolOff.IsActiveSelf) switchingGuageFillOff.Share = 1;
        goCoolOn.SetActive(skill.Pending);
        goCoolOff.SetActive(!skill.Pending);

        float rate = module.GuardianGaugeRate;
        if (skill.Pending) Follow(switchingGuageFillOn, skill.Phase / LastPhase, PlayTime);
        else Follow(switchingGuageFillOff, 1 - rate, ChargeTime);
        goReady.SetActive(!skill.Pending && rate >= 1);
        bool isCharging = !skill.Pending && rate is > 0 and < 1;
        textSwitchingGuage.Object.SetActive(isCharging);
        if (isCharging) textSwitchingGuage.Write(Math.Min(99, (1 - switchingGuageFillOff.Share) * 100), unit: "%");
    }

    public void OnClickButton()
    {
        if (InGameUI.IsFighting) _ = InGameManager.Hero?.UseGuardianSkill();
    }

    protected override void LateUpdate() => UpdateSwitchingGuage();

    /// <param name="seconds">The time in which the fill covers nearly all of the distance.</param>
    static void Follow(Image fill, float share, float seconds) =>
        fill.Share += (share - fill.Share) * MathF.Min(1, 4 * Time.RealDelta / seconds);
}
