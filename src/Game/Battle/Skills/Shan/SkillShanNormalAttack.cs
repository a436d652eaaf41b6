/*
 * Gives both normal attacks the same projectile and Probability, so they differ only in the motion
 * they pass to the ranged base, which aims and fires.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Shan;

public abstract class ShanNormalAttack : RangedNormalAttack
{
    protected ShanNormalAttack(eAnimKey motion) : base(motion)
    {
        fxType = ePoolFXType.FX_Shan_Projectile_NormalAttack;
        Probability = 6000;
    }
}

public sealed class SkillShanNormalAttack() : ShanNormalAttack(eAnimKey.Attack_1);

public sealed class SkillShanNormalAttack2() : ShanNormalAttack(eAnimKey.Attack_2);
