/*
 * Plays Attack_1 and leaves targeting and hits to MeleeNormalAttack.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Hammer;

public sealed class SkillHammerNormalAttack() : MeleeNormalAttack(eAnimKey.Attack_1);
