/*
 * Turns the abilities that a hit carries into effects on the unit that took it. CheckSkillBuff
 * goes through them in passes by buff type: timed ones end in RegisterBuff, heals go to the unit,
 * and pulls and knock-backs become forced moves through MovePull. An active buff sits both in this
 * module's list and in the unit's UnitStatModule, which reads it for combat values, so
 * RegisterBuff and UnRegisterBuff change both together.
 */
namespace Thornvale.Game.Battle.Units;

/// <summary>Applies a hit's abilities to a unit and runs its timed buffs.</summary>
public sealed class UnitBuffModule : UnitModuleBase
{
    /// <summary>The duration of a knock-back, in seconds per world unit.</summary>
    const float PushTime = .15f;

    /// <summary>Half the length of an attack line.</summary>
    const float LineReach = 100;

    readonly List<Buff> _listBuff = [];
    readonly Stack<Buff> spare = [];

    /// <summary>
    /// The live list; changing it directly would leave the stat module and the UI out of step.
    /// </summary>
    public List<Buff> ListBuff => _listBuff;
    public UnitBase Unit => unit;

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        FlushBuff();
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        FlushBuff();
    }

    public void FlushBuff()
    {
        // Runs backwards because UnRegisterBuff removes entries; the bound check covers a removal
        // that takes out several.
        for (int i = _listBuff.Count - 1; i >= 0; i--)
            if (i < _listBuff.Count) UnRegisterBuff(_listBuff[i]);
    }

    public bool HasBuff(Buff buff) => _listBuff.Contains(buff);

    public bool HasBuff(eSkillAbility type)
    {
        foreach (var buff in _listBuff)
            if (buff.SkillAbility.Type == type) return true;
        return false;
    }

    /// <summary>
    /// Keeps one buff per type; a newer one replaces the older. Repeated hits of the same skill don't renew it.
    /// </summary>
    public void RegisterBuff(SkillAbilityData ability, bool isGuardianMade)
    {
        foreach (var buff in _listBuff)
            if (ReferenceEquals(buff.SkillAbility, ability)) return;
        for (int i = _listBuff.Count - 1; i >= 0; i--)
            if (_listBuff[i].SkillAbility.Type == ability.Type) UnRegisterBuff(_listBuff[i]);

        // Comes after the removal above, so the buff just replaced can be reused at once.
        var added = spare.TryPop(out var old) ? old : new Buff(this);
        added.Bind(ability, isGuardianMade);
        _listBuff.Add(added);
        unit.StatModule.AddBuff(added);
        unit.Module<UnitUIModule>()?.RegisterBuff(added);
        added.Start();
        unit.Anim?.UpdateNormalColor(false);
    }

    public void UnRegisterBuff(Buff buff)
    {
        // A repeated call ends here; otherwise the buff would enter the spares twice and later
        // serve two abilities at once.
        if (!_listBuff.Remove(buff)) return;
        buff.Clear();
        unit.StatModule.RemoveBuff(buff);
        unit.Module<UnitUIModule>()?.UnRegisterBuff(buff);
        spare.Push(buff);
        unit.Anim?.UpdateNormalColor(false);
    }

    public void CheckGuardianAndRegisterBuff(DamageData? data, SkillAbilityData ability) => RegisterBuff(ability, data is
    {
        damageTextType: eDamageTextType.GUARDIAN_PHEONIX_NORMAL or eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL
            or eDamageTextType.GUARDIAN_KIRIN_NORMAL,
    });

    /// <summary>Rolls each ability's probability and applies it to this unit.</summary>
    /// <param name="data">Null for abilities that the unit applies to itself; knock-backs and pulls are then skipped.</param>
    public void CheckSkillBuff(DamageData? data, List<SkillAbilityData>? abilities)
    {
        if (abilities is not { Count: > 0 }) return;
        foreach (var ability in abilities)
            if (ability.BuffType == eSkillAbilityBuffType.StatBuff && ability.RetentionTime > 0 && ability.RandomApply())
                CheckGuardianAndRegisterBuff(data, ability);
        // Flat reductions must be negative because UnitStatModule adds them: 30 becomes -30. Rate
        // reductions stay positive because it multiplies by them: 8000 leaves 80 %.
        foreach (var ability in abilities)
        {
            if (ability.BuffType != eSkillAbilityBuffType.StatDebuff || ability.RetentionTime <= 0 || !ability.RandomApply()) continue;
            // The tables give reductions as positive numbers. The ability object belongs to the skill, so it is negated only once.
            if (ability.Value(1) > 0 && !SkillAbilityData.IsRate(ability.Type)) ability.SetValue(1, -ability.Value(1));
            CheckGuardianAndRegisterBuff(data, ability);
        }
        foreach (var ability in abilities)
            if (ability.BuffType == eSkillAbilityBuffType.SpecialBuff && ability.RetentionTime > 0 && ability.RandomApply()) Heal(ability);

        // Immunity stops only what follows; the buffs, debuffs and heals above have been applied.
        if (unit.isNoCC) return;
        foreach (var ability in abilities)
            if (ability.BuffType == eSkillAbilityBuffType.CC && ability.RandomApply() && !Control(data, ability)) return;
    }

    void Heal(SkillAbilityData ability)
    {
        // The rate is a share of the maximum: 500 heals 100 of 2000 HP.
        if (ability.Type == eSkillAbility.heal) unit.Heal(ability.Value(1));
        else if (ability.Type == eSkillAbility.heal_rate) unit.Heal(unit.StatModule.GetMaxHp() * ability.ValueRate(1));
    }

    /// <returns>False for an invalid ability; it and the remaining ones are skipped.</returns>
    bool Control(DamageData? data, SkillAbilityData ability)
    {
        switch (ability.Type)
        {
            case eSkillAbility.cc_pull:
                if (data is { owner: not null } pull) Pull(pull, ability);
                return true;
            case eSkillAbility.cc_knockback:
                if (data is not { owner: not null } push) return true;
                if (ability.Value(1) != 0 && ability.Value(2) != 0) return false;
                KnockBack(push, ability);
                return true;
            default:
                // Other crowd control lasts as a buff, such as cc_shock, which GetAttackSpeed
                // looks up.
                if (ability.RetentionTime > 0) CheckGuardianAndRegisterBuff(data, ability);
                return true;
        }
    }

    void Pull(in DamageData data, SkillAbilityData ability)
    {
        Vector3 owner = data.owner!.Position, hit = data.hittingPoint, here = unit.Position;
        // 1 places the unit near the owner, on the side where it stands; 2 does so around the hit
        // point and 3 beside the attack's line. Other values place it on that line, measured from
        // the owner.
        var (origin, toward) = (int)ability.Value(1) switch
        {
            1 => (owner, here),
            2 => (hit, here),
            3 => (FootOnLine(owner, hit, here), here),
            _ => (owner, hit),
        };
        // Value(2) is in hundredths of a world unit. In mode 1 with 100, an owner at x 0 and a
        // unit at x 5 give x 1, reached in .6 seconds.
        var goal = origin + Ground.Direction(origin, toward) * ((float)ability.Value(2) * .01f);
        unit.MovePull(goal, Vector3.Distance(here, goal) * PushTime, ability.Value(3) > 0);
    }

    void KnockBack(in DamageData data, SkillAbilityData ability)
    {
        Vector3 owner = data.owner!.Position, here = unit.Position, away = Ground.Direction(owner, here);
        float reach = (float)ability.Value(1) * .01f, way = (float)ability.Value(2) * .01f;
        // Without either distance the unit goes to the hit point. Value(1) is the distance from
        // the owner to end at: 300 moves a unit that is 2 away by 1, while one 4 away stays, as
        // Max prevents drawing it closer. Value(2) is the distance to travel.
        var goal = data.hittingPoint;
        if (reach != 0) goal = here + away * MathF.Max(0, reach - Vector3.Distance(here, owner));
        else if (way != 0) goal = here + away * way;
        unit.MovePull(goal, Vector3.Distance(here, goal) * PushTime, true);
    }

    /// <summary>The point on an attack's line that is nearest to a unit.</summary>
    static Vector3 FootOnLine(Vector3 owner, Vector3 hit, Vector3 here)
    {
        // Crosses the attack's line with its perpendicular through the unit: on X and Z, owner (0,
        // 0), hit (5, 0) and unit (3, 4) give (3, 0).
        var along = Ground.Direction(owner, hit);
        var foot = Utils.GetIntersectionPoint(
            Flat(owner - along * LineReach), Flat(owner + along * LineReach),
            Flat(here - Across(along) * LineReach), Flat(here + Across(along) * LineReach));
        return new Vector3(foot.X, 0, foot.Y);

        static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
        static Vector3 Across(Vector3 direction) => new(direction.Z, direction.Y, -direction.X);
    }
}
