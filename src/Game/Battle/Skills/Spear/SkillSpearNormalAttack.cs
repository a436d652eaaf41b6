namespace Thornvale.Game.Battle.Skills.Spear;

// Four thrusts; their rows chain each to the next.
public sealed class SkillSpearNormalAttack() : MeleeNormalAttack(eAnimKey.Attack_1);

public sealed class SkillSpearNormalAttack2() : MeleeNormalAttack(eAnimKey.Attack_2);

public sealed class SkillSpearNormalAttack3() : MeleeNormalAttack(eAnimKey.Attack_3);

public sealed class SkillSpearNormalAttack4() : MeleeNormalAttack(eAnimKey.Attack_4);
