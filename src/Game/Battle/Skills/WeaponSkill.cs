namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// The base of the hero's active and special skills. It applies the family's bonuses, starts the cool-downs and calls <see cref="Run"/>.
/// A skill that hits on the motion's event sets <see cref="SkillBase.IsWaitUntilAnimEnd"/> and overrides <see cref="HitTarget"/>.
/// </summary>
public abstract class WeaponSkill : SkillBase
{
    readonly SkillFamily family;

    protected WeaponSkill(SkillFamily family)
    {
        this.family = family;
        IsWaitUntilAnimEnd = false;
    }

    public sealed override GameTask Play()
    {
        TakeBonuses(family);
        _ = base.Play();
        return Run(ThisUse);
    }

    public override GameTask HitTarget() => GameTask.Done;

    protected abstract GameTask Run(Lifetime use);
}
