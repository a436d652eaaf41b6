/*
 * Binds the six skills of an equipped weapon from its skill link and picks the one its unit uses
 * next. Init stores the unit and the item before it calls SetSkill, which fills the slot
 * dictionary. The choice and cool-down methods index that dictionary directly, so they need a
 * completed SetSkill. SkillPool supplies the skills, and ClearSkill hands them back to it.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Systems.Dungeons;

namespace Thornvale.Game.Battle.Units;

/// <summary>An equipped weapon in battle: its six skills and the choice of the next one.</summary>
public sealed class WeaponBase : Component
{
    /// <summary>
    /// The order is a priority: GetAvailableSkill returns the first usable entry, so ACTIVE_3 goes
    /// before ACTIVE_2 when both are ready. The other loops give the same result in any order.
    /// </summary>
    static readonly eSkillSlotType[] Actives = [eSkillSlotType.ACTIVE_3, eSkillSlotType.ACTIVE_2, eSkillSlotType.ACTIVE_1];

    readonly Dictionary<eSkillSlotType, SkillBase> _dicSkill = [];
    UnitBase _unit = null!;

    public ItemDataWeapon BindedItem { get; private set; } = null!;
    public IReadOnlyDictionary<eSkillSlotType, SkillBase> DicSkill => _dicSkill;

    public void Init(UnitBase unit, ItemDataWeapon bind)
    {
        _unit = unit;
        BindedItem = bind;
        SetSkill();
    }

    public void SetData() => SetSkill();

    public void SetSkill()
    {
        // Checked before the dictionary is cleared, so a weapon without a link throws with its
        // earlier skills still bound.
        var link = BindedItem.SpecSkillLink
            ?? throw new InvalidOperationException($"Weapon {BindedItem.Id} has no skill link.");
        _dicSkill.Clear();
        Bind(eSkillSlotType.NORMAL_ATTACK, link.normal_skill_id_01);
        Bind(eSkillSlotType.NORMAL_ATTACK2, link.normal_skill_id_02);
        Bind(eSkillSlotType.RUSH, link.rush_skill_id);
        // The penalty does two jobs in Bind: it marks the slot as active and names the stage rule
        // that locks it.
        Bind(eSkillSlotType.ACTIVE_1, link.active_skill_id_01, eStagePenalty.NOT_AVAILABLE_SKILL_FIRST);
        Bind(eSkillSlotType.ACTIVE_2, link.active_skill_id_02, eStagePenalty.NOT_AVAILABLE_SKILL_SECOND);
        Bind(eSkillSlotType.ACTIVE_3, link.active_skill_id_03, eStagePenalty.NOT_AVAILABLE_SKILL_THIRD);
        if (!StagePenaltySystem.HasKey(eStagePenalty.SKILL_COOLTIME_RATE_UP, out float slower)) return;
        // Needs the three slots bound above. Normal attacks and the rush do not get this rate.
        foreach (var slot in Actives) _dicSkill[slot].SetCoolTimeAddRate(slower);
    }

    public void ClearWeapon() => ClearSkill();

    public void ClearSkill()
    {
        foreach (var skill in _dicSkill.Values) CheckAndDespawnSkill(skill);
    }

    /// <summary>Stops the cool-downs of the skill and its chain, and returns them to the pool.</summary>
    public void CheckAndDespawnSkill(SkillBase skill) => SkillPool.Return(skill);

    /// <param name="isAuto">Active skills may be chosen too.</param>
    /// <param name="isDashFirst">The weapon was just switched to, so its rush goes before a normal attack.</param>
    public SkillBase? GetAvailableSkill(bool isAuto, bool isDashFirst)
    {
        // One active skill in global cool-down holds back all three, and the choice falls through
        // to the rush and the normal attacks.
        if (isAuto && CheckGlobalCoolTime())
        {
            foreach (var slot in Actives)
                if (_dicSkill[slot].CanSkillUse()) return _dicSkill[slot];
        }

        var rush = _dicSkill[eSkillSlotType.RUSH];
        bool canRush = rush.CanSkillUse();
        // A rush of another type, without a weapon switch, waits until neither normal attack is
        // usable.
        if (canRush && (isDashFirst || rush.Parameter!.SkillType == eSkillType.NORMAL_BACKRUSH)) return rush;

        SkillBase first = _dicSkill[eSkillSlotType.NORMAL_ATTACK], second = _dicSkill[eSkillSlotType.NORMAL_ATTACK2];
        bool canFirst = first.CanSkillUse(), canSecond = second.CanSkillUse();
        // The roll is made only if both are usable; if just one is, the next line returns it
        // without a roll. With nothing usable the result is null.
        if (canFirst && canSecond) return first.GetRandomActive() ? first : second;
        return canFirst ? first : canSecond ? second : canRush ? rush : null;
    }

    /// <summary>False while the global cool-down of any active skill runs.</summary>
    public bool CheckGlobalCoolTime()
    {
        foreach (var slot in Actives)
            if (!_dicSkill[slot].Parameter!.GlobalCooltime.Done) return false;
        return true;
    }

    /// <summary>True if no active skill is ready.</summary>
    public bool IsAllWeaponSkillInCoolTime()
    {
        // Reads each skill's own cool-down, not the global one; a single finished one makes the
        // result false.
        foreach (var slot in Actives)
            if (_dicSkill[slot].Parameter!.CoolTime.Done) return false;
        return true;
    }

    void Bind(eSkillSlotType slot, int skillId, eStagePenalty lockedBy = eStagePenalty.NONE)
    {
        var spec = SpecCall.GetSkill(skillId)
            ?? throw new InvalidOperationException($"Weapon {BindedItem.Id} links to skill {skillId}, which is not in the game data.");
        var skill = _dicSkill[slot] = SkillPool.Take(spec, Object);
        bool isActive = lockedBy != eStagePenalty.NONE;
        // Only active skills come with the player's skill data; the normal attacks and the rush
        // get null.
        skill.Init(_unit, slot, spec, isActive ? PDManager.Data.Skill.GetSkillData(spec.id) : null);
        if (isActive) skill.SetForceLock(StagePenaltySystem.HasKey(lockedBy));
    }
}
