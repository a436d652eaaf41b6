using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// A follow-up attack of a guardian. Its sequence waits on the guardian's <see cref="GuardianSkillBase.Summon"/>, so that it never
/// touches a later summon of the same pooled guardian.
/// </summary>
public abstract class GuardianChain<TGuardian> : SkillBase where TGuardian : GuardianSkillBase
{
    const float StrikeSpacing = .1f, NearestStray = 4, FarthestStray = 8;

    protected GuardianChain(eDamageTextType damageText) => damageTextType = damageText;

    public TGuardian GuardianSkill => (TGuardian)FirstOfChain;

    public override GameTask HitTarget() => GameTask.Done;

    protected Lifetime Begin()
    {
        ResetSubParams();
        _ = base.Play();
        return GuardianSkill.Summon;
    }

    /// <summary>Starts as many strikes as the skill has targets. The last target found is never aimed at; the rest fall round the hero.</summary>
    protected void StrikeAtRandom()
    {
        using var targets = FindAtRandom(parameter.Range);
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            var position = i < targets.Count - 1 ? targets[i].Position : unit.Position + Utils.RandomSphereInPoint(NearestStray, FarthestStray);
            _ = Strike(position, i * StrikeSpacing);
        }
    }

    /// <summary>One of the strikes of <see cref="StrikeAtRandom"/>.</summary>
    protected virtual GameTask Strike(Vector3 position, float delay) => GameTask.Done;
}
