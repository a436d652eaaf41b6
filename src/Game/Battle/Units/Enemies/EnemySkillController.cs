/*
 * Fills a monster's skill slots from its skill link and answers which skill it may use now. Init
 * stores the unit, SetData looks up the link, and SetSkill empties the slots and binds each linked
 * skill from the pool. GetAvailableSkill then only reads the slots, so it returns null until they
 * are filled.
 */
using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Units;

/// <summary>Owns a monster's skills and picks the next one.</summary>
public sealed class EnemySkillController : Component
{
    /// <summary>
    /// The order is the priority: the first usable slot wins.
    /// </summary>
    static readonly eSkillSlotType[] Actives = [eSkillSlotType.ACTIVE_1, eSkillSlotType.ACTIVE_2, eSkillSlotType.ACTIVE_3];

    readonly Dictionary<eSkillSlotType, SkillBase> _dicSkill = [];
    Enemy _unit = null!;
    SpecMonsterSkillLink? _skillLink;

    public IReadOnlyDictionary<eSkillSlotType, SkillBase> DicSkill => _dicSkill;

    public void Init(Enemy unit)
    {
        _unit = unit;
        SetData();
    }

    public void SetData()
    {
        // The monster's row must be set by now, which is why Enemy.SetData comes before
        // Enemy.Init.
        _skillLink = SpecCall.GetMonsterSkillLink(_unit.SpecMonster!.id);
        if (_skillLink is null) Log.Error($"Monster {_unit.SpecMonster.id} has no skill link.");
        SetSkill();
    }

    public void SetSkill()
    {
        // Clearing comes before the link check, so a monster without a link ends up with no skills
        // instead of keeping earlier ones.
        Clear();
        if (_skillLink is not { } link) return;
        Bind(eSkillSlotType.NORMAL_ATTACK, link.normal_skill_id);
        Bind(eSkillSlotType.ACTIVE_1, link.active_skill_id_01);
        Bind(eSkillSlotType.ACTIVE_2, link.active_skill_id_02);
        Bind(eSkillSlotType.ACTIVE_3, link.active_skill_id_03);
    }

    /// <summary>False while the global cool-down of any active skill runs.</summary>
    public bool CheckGlobalCoolTime()
    {
        foreach (var slot in Actives)
            if (_dicSkill.TryGetValue(slot, out var skill) && !skill.Parameter!.GlobalCooltime.Done) return false;
        return true;
    }

    public SkillBase? GetAvailableSkill()
    {
        if (CheckGlobalCoolTime())
        {
            foreach (var slot in Actives)
                if (_dicSkill.TryGetValue(slot, out var skill) && skill.CanSkillUse()) return skill;
        }
        // The normal attack ignores the global cool-down: while that of ACTIVE_1 runs, a ready
        // ACTIVE_2 is passed over but the blow is still offered.
        return _dicSkill.TryGetValue(eSkillSlotType.NORMAL_ATTACK, out var blow) && blow.CanSkillUse() ? blow : null;
    }

    public void Clear()
    {
        SkillPool.ReturnAll(Object);
        _dicSkill.Clear();
    }

    void Bind(eSkillSlotType slot, int skillId)
    {
        // Id 0 or an unknown skill leaves the slot out of the dictionary, and the lookups pass
        // over it.
        if (skillId == 0 || SpecCall.GetSkill(skillId) is not { } spec) return;
        var skill = _dicSkill[slot] = SkillPool.Take(spec, Object);
        skill.Init(_unit, slot, spec, null);
    }
}
