using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>The first of four thrusts that the skill table chains. The combo may also start with the third.</summary>
public sealed class SkillSpearNormalAttack : MeleeNormalAttack
{
    public SkillSpearNormalAttack() : base(eAnimKey.Attack_1) => Probability = 7000;
}

public sealed class SkillSpearNormalAttack2() : MeleeNormalAttack(eAnimKey.Attack_2);

public sealed class SkillSpearNormalAttack3() : MeleeNormalAttack(eAnimKey.Attack_3);

public sealed class SkillSpearNormalAttack4() : MeleeNormalAttack(eAnimKey.Attack_4);
