using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Owns the equipped guardian's skill and the gauge that must be full to fire it.</summary>
public sealed class HeroGuardianModule : UnitModuleBase
{
    readonly Restartable regeneration = new();

    /// <summary>Raised when points are added or the gauge is reset.</summary>
    public Callbacks OnWeaponChangePointUpdated { get; set; } = new();

    public SceneObject trGuardianRoot { get; set; } = null!;
    public GuardianSkillBase? GuardianSkill { get; private set; }

    /// <summary>Kept between battles, so a stage starts with the points of the previous one.</summary>
    public int GuardianPoint { get; private set; }

    public float GuardianGaugeRate => MathF.Min(GuardianPoint / (float)MaxPoints, 1);

    static int MaxPoints => SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT);
    static PlayerGuardian Guardians => PDManager.Data.Guardian;

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        GuardianSkill = null;
        UpdateGuardian();
        Guardians.OnEquippedGuardianUpdated.Add(UpdateGuardian);
        TakeStartPoints(InGameManager.Battle?.GuardianStart);
        bool isFirstCall = PlayerSettings.GuardianCalls.Value == 0;
        if (isFirstCall) GuardianPoint = MaxPoints;
        _ = RegenGuardianGauge();
        HeroEffectSystem.UpdateAttributeGuardianBonus();
        InitComplete = true;
    }

    /// <summary>The main stage's points wait while a battle has its own, however often that one is repeated.</summary>
    void TakeStartPoints(int? ofBattle)
    {
        int? saved = DungeonSystem.LoadGuardianGaugeInStage();
        DungeonSystem.SaveGuardianGaugeInStage(ofBattle is null ? null : saved ?? GuardianPoint);
        GuardianPoint = ofBattle ?? saved ?? GuardianPoint;
    }

    public override void Clear()
    {
        base.Clear();
        Guardians.OnEquippedGuardianUpdated.Remove(UpdateGuardian);
        regeneration.End();
        for (int i = trGuardianRoot.Children.Count - 1; i >= 0; i--)
            if (i < trGuardianRoot.Children.Count && trGuardianRoot.Children[i].Get<GuardianSkillBase>() is { } skill) CheckAndDespawnSkill(skill);
        GuardianSkill = null;
    }

    /// <summary>Ends a running summon and returns the skill to the pool together with its chains.</summary>
    public void CheckAndDespawnSkill(SkillBase skill)
    {
        if (skill is GuardianSkillBase guardian)
        {
            guardian.ForceStop();
            guardian.BindedData?.RemoveListener(UpdateGuardian);
        }
        SkillPool.Return(skill, stopsCoolTimes: false);
    }

    /// <summary>Called when the equipped guardian or its level changes.</summary>
    public void UpdateGuardian()
    {
        GuardianSkill?.BindedData?.RemoveListener(UpdateGuardian);
        var guardian = InGameManager.Battle is { HasGuardian: true } ? Guardians.EquippedGuardian : null;
        GuardianSkill = guardian is null ? null : FindSkill(guardian) ?? MakeSkill(guardian);
        GuardianSkill?.BindedData?.AddListener(UpdateGuardian);
        MissionConditionSystem.ReportMission(eMissionType.EQUIP_GUARDIAN_PHOENIX, 1);
        InGameUI.UpdateSkillButtonSet();
    }

    /// <summary>A negative amount removes points. Ignored while a summon is running.</summary>
    public void AddGuardianGauge(int addGauge)
    {
        if (GuardianSkill is not { Pending: false }) return;
        GuardianPoint = Math.Clamp(GuardianPoint + addGauge, 0, MaxPoints);
        OnWeaponChangePointUpdated.Raise();
    }

    public void ResetGuardianGauge()
    {
        GuardianPoint = 0;
        OnWeaponChangePointUpdated.Raise();
    }

    async GameTask RegenGuardianGauge()
    {
        var run = regeneration.Begin();
        while (unit != null && !unit.Death && await run.Seconds(SpecCall.Option(eOption.GUARIAN_GUAGE_REGEN_TIME) * .001))
            Guard.Run(static own => own.AddGuardianGauge(SpecCall.Option(eOption.GUARDIAN_GUAGE_REGEN_ADD)), this);
    }

    GuardianSkillBase? FindSkill(GuardianData guardian)
    {
        foreach (var child in trGuardianRoot.Children)
            if (child.Get<GuardianSkillBase>() is { } skill && skill.BindedData?.Spec.skill_id == guardian.Spec.skill_id) return skill;
        return null;
    }

    GuardianSkillBase? MakeSkill(GuardianData guardian)
    {
        if (SpecCall.GetSkill(guardian.Spec.skill_id) is not { } spec) return null;
        var skill = (GuardianSkillBase)SkillPool.Take(spec, trGuardianRoot);
        skill.Init(unit, eSkillSlotType.GUARDIAN, spec, guardian.Skill);
        return skill;
    }
}
