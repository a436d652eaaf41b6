using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Calls the guardian. A veil sinks while its gauge charges, and a ring fills while it is on the field.</summary>
public sealed class SkillButtonGuardian : Component
{
    const float ChargeTime = .4f, PlayTime = 1, LastPhase = 10;

    // What the template sets.
    Image imgGuardian = null!, switchingGuageFillOn = null!, switchingGuageFillOff = null!;
    SceneObject goCoolOn = null!, goCoolOff = null!, goReady = null!;
    Label textSwitchingGuage = null!;

    static HeroGuardianModule? Guardian => InGameManager.Hero is { isModuleLoaded: true } hero ? hero.Module<HeroGuardianModule>() : null;

    /// <summary>It is there only in battles to which a guardian comes at the player's call.</summary>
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
        textSwitchingGuage.Object.SetActive(!skill.Pending && rate is > 0 and < 1);
        textSwitchingGuage.Write(Math.Min(99, (1 - switchingGuageFillOff.Share) * 100), unit: "%");
    }

    public void OnClickButton()
    {
        if (InGameUI.IsFighting) _ = InGameManager.Hero?.UseGuardianSkill();
    }

    protected override void LateUpdate() => UpdateSwitchingGuage();

    /// <param name="seconds">In which it all but gets there.</param>
    static void Follow(Image fill, float share, float seconds) =>
        fill.Share += (share - fill.Share) * MathF.Min(1, 4 * Time.RealDelta / seconds);
}
