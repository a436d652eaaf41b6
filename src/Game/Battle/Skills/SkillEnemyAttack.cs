using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A monster's normal attack: it hits the nearest targets on the motion's "hit" event.</summary>
public class SkillEnemyAttack : SkillBase
{
    public string animKey { get; set; } = nameof(eAnimKey.Attack);

    public override GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        unit.Anim?.PlayAttack(animKey, false, 1);
        return GameTask.Done;
    }
}
