/*
 * Chooses the pass in which UnitBuffModule.CheckSkillBuff applies an ability.
 */
namespace Thornvale.Game.Battle.Units;

public enum eSkillAbilityBuffType
{
    None = 0,
    StatBuff = 1,
    StatDebuff = 2,
    SpecialBuff = 3,
    SpecialDebuff = 4,
    CC = 5,
}
