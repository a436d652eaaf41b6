/*
 * Supplies the animation key and bolt effect to RangedNormalAttack; each shot goes through
 * FireAtNearest, without the passed position.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.CrossBow;

public sealed class SkillCrossBowNormalAttack1 : RangedNormalAttack
{
    public SkillCrossBowNormalAttack1() : base(eAnimKey.Attack_1) => fxType = ePoolFXType.FX_CrossBow_Projectile_NormalAttack;

    public override void CreateProjectile(Vector3 shotAnchorPos) => FireAtNearest();
}
