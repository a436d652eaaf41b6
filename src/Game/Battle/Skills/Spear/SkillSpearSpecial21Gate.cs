/*
 * Keeps a gate on the hero, with a main line to one enemy and an arc to each enemy bound near it.
 * LateUpdate moves the gate, replaces a missing or dead main target, binds newcomers and drops
 * arcs that can no longer follow. Run strikes on its own timer, using the target and the bound
 * units that those updates maintain. The lists of lines and of bound units must change together,
 * as Bind, DespawnLine and ChooseTarget see to.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>
/// A gate that follows the hero. It binds the enemy with the most HP, links the enemies near it with arcs, and strikes them all at
/// intervals.
/// </summary>
public sealed class SkillSpearSpecial21Gate : SkillObject
{
    readonly List<SkillSpearSpecial21Line> lines = [];
    readonly List<UnitBase> _targets = [];

    // Set by the template.
    public SceneObject fxGate = null!, fxHit = null!;
    public LineStrip fxLine = null!;

    UnitBase? _target;

    UnitBase Owner => _skill.Unit;

    protected override async GameTask Run(Lifetime life)
    {
        // Null makes MoveGate choose afresh, so a reused gate doesn't hold on to the enemy of its
        // last use.
        _target = null;
        _targets.Clear();
        MoveGate();
        if (!await life.Seconds(SkillSpearSpecial21.FIRST_DELAY)) return;
        do Attack();
        while (await life.Seconds(SkillSpearSpecial21.ATTACK_INTERVAL));
    }

    protected override void LateUpdate() => MoveGate();

    protected override void Disabled()
    {
        base.Disabled();
        // The arcs are pooled effects of their own, so they have to be despawned along with the
        // gate.
        ClearLines();
    }

    void MoveGate()
    {
        Position = Owner.Position;
        // Matches both null and a dead unit. A living target is kept even if another enemy now has
        // more HP.
        if (_target is not { Death: false }) ChooseTarget();
        ShowLine();
        if (_target is null) return;

        using var near = BattleUnitFinder.FindNearTargetListInRange(
            Owner, _target.Position, SkillSpearSpecial21.SUB_TARGET_COUNT, _skill.Parameter!.Range, eFindType.NEAR, false);
        foreach (var unit in near)
            if (!_targets.Contains(unit)) Bind(unit);
        // Runs backwards because DespawnLine removes from the list; going forwards would skip the
        // line after a removed one.
        for (int i = lines.Count - 1; i >= 0; i--)
            if (!lines[i].TryFollow(_target)) DespawnLine(lines[i]);
    }

    void ChooseTarget()
    {
        ClearLines();
        _targets.Clear();
        using var candidates = BattleUnitFinder.FindHealthTargets(Owner, Owner.Position, 1, SkillSpearSpecial21.MAIN_LINE_RADIUS, true);
        _target = candidates.Count > 0 ? candidates[0] : null;
    }

    void ShowLine()
    {
        fxLine.Object.SetActive(_target is not null);
        fxHit.SetActive(_target is not null);
        if (_target is null) return;
        fxHit.WorldPosition = SkillSpearSpecial21Line.MiddleOf(_target);
        fxLine.Points.Clear();
        fxLine.Points.Add(fxGate.WorldPosition);
        fxLine.Points.Add(fxHit.WorldPosition);
    }

    /// <summary>The main target is also among the bound units, so it is struck twice.</summary>
    void Attack()
    {
        if (_target is { Death: false }) _skill.MakeAttackArea(_target.Position);
        // A copy, so that a strike that leads to a change of _targets can't break the loop.
        using var bound = PooledList<UnitBase>.Of(_targets);
        foreach (var unit in bound)
            if (!unit.Death) _skill.MakeAttackArea(unit.Position);
    }

    void Bind(UnitBase unit)
    {
        GetSubLine().Target = unit;
        _targets.Add(unit);
    }

    SkillSpearSpecial21Line GetSubLine()
    {
        var line = SkillFx.Show(ePoolFXType.FX_Spear_Special_2_Line, Position, -1).Get<SkillSpearSpecial21Line>()!;
        lines.Add(line);
        return line;
    }

    void DespawnLine(SkillSpearSpecial21Line line)
    {
        // Forgetting the unit lets a later search bind it again, for instance when it comes back
        // into range.
        _targets.Remove(line.Target);
        lines.Remove(line);
        FXManager.Despawn(line.Object);
    }

    void ClearLines()
    {
        foreach (var line in lines) FXManager.Despawn(line.Object);
        lines.Clear();
    }
}
