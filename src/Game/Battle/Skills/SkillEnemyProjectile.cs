/*
 * Runs the inherited Play first, then starts the attack motion, whose key a subclass can replace
 * during initialization.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A monster's plain shot.</summary>
public class SkillEnemyProjectile : SkillProjectile
{
    protected string animKey { get; init; } = nameof(eAnimKey.Attack);

    public override GameTask Play()
    {
        _ = base.Play();
        unit.Anim?.PlayAttack(animKey, false, 1);
        return GameTask.Done;
    }
}
