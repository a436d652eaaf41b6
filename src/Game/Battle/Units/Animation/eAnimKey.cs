/*
 * The member names themselves serve as motion keys: UnitAnim and EnemyAnim pass them through
 * nameof, so renaming one changes the motion requested.
 */
namespace Thornvale.Game.Battle.Units;

/// <summary>Animation names, as the figures spell them.</summary>
public enum eAnimKey
{
    Idle,
    Move,
    Walk,
    Run,
    Dash,
    Hurt,
    Stun,
    Death,
    Victory,
    Switch,
    Attack,
    Attack_1,
    Attack_2,
    Attack_3,
    Attack_4,
    Attack_2_1,
    Attack_2_2,
    Attack_2_Loop,
    Skill_1,
    Skill_2,
    Skill_3,
    Appear,
    Forward,
    Sleep,
    Wake,
    Hit1,
    Hit2,
    Idle_2,
}
