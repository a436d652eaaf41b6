namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// An active or special skill of the hero. It takes the bonuses of its family, starts its cool-downs and then runs by its own clock;
/// one that strikes when the motion's blow lands says <see cref="SkillBase.IsWaitUntilAnimEnd"/> and fills <see cref="HitTarget"/>.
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

    protected abstract GameTask Run(SkillUse use);
}
