/*
 * Runs the crystal of the attribute battle, whose element comes from its monster row. Init picks
 * the element and its hit effect, and Damage applies the hero's bonuses before it reports the hit
 * to the AttributeBattleController and passes it to the base. Breaks come from BreakableBoss,
 * which asks here only for their length.
 */
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The attribute dungeon's crystal.</summary>
[BossTemplate("AttributeCristal_Fire", Figure = "crystal_fire", Size = 1.45f)]
[BossTemplate("AttributeCristal_Ice", Figure = "crystal_ice", Size = 1.45f)]
[BossTemplate("AttributeCristal_Lightning", Figure = "crystal_lightning", Size = 1.45f)]
public sealed class BossAttributeCristal : BreakableBoss
{
    const float BonusEffectSeconds = 2;

    /// <summary>The middle of the gem, from where the crystal is seen to stand.</summary>
    internal static readonly Vector3 Core = new(0, 4, 0);

    ePoolFXType additionalHitFx;

    public eAttributeType AttributeType { get; private set; }

    internal override Type StateMachine => typeof(BossAttributeCristalFSMModule);

    public override float BreakSeconds => GetBreakDuration();

    /// <summary>
    /// The option is in thousandths of a second: 5000 gives a break of 5 seconds.
    /// </summary>
    public static float GetBreakDuration() => SpecCall.Option(eOption.DUNGEON_ATTRIBUTE_BREAK_DURATION) * .001f;

    public override void Init()
    {
        // The element is the part after the first underscore: "AttributeCristal_Fire" gives FIRE.
        // A key without an underscore or with an unknown element throws.
        AttributeType = Enum.Parse<eAttributeType>(SpecMonster!.prefab_key!.Split('_')[1], ignoreCase: true);
        additionalHitFx = AttributeType switch
        {
            eAttributeType.FIRE => ePoolFXType.FX_Attribute_Fire_Hit,
            eAttributeType.ICE => ePoolFXType.FX_Attribute_Ice_Hit,
            _ => ePoolFXType.FX_Attribute_Lightning_Hit,
        };
        base.Init();
        Anim!.SetFlip(true);
        CameraManager.Follower.AddTarget(trUnit);
    }

    public override bool Damage(DamageData data, bool isForce)
    {
        bool hasCostumeBonus = HeroEffectSystem.IsAttributeCostumeBonus;
        bool hasGuardianBonus = HeroEffectSystem.IsAttributeGuardianBonus && data.damageTextType
            is eDamageTextType.GUARDIAN_PHEONIX_NORMAL or eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL or eDamageTextType.GUARDIAN_KIRIN_NORMAL;

        data.isAttack = false;
        // The bonuses build on each other: the guardian bonus, which needs a hit by one of the
        // three guardians, multiplies what the costume bonus has already raised. The battle's
        // total therefore includes both.
        if (hasCostumeBonus) data.damage = HeroEffectSystem.GetAttributeCostumeBonusMultiplied(data.damage);
        if (hasGuardianBonus) data.damage = HeroEffectSystem.GetAttributeGuardianBonusMuliplied(data.damage);
        if (hasCostumeBonus || hasGuardianBonus) SkillFx.Show(additionalHitFx, SeenPosition + Core, BonusEffectSeconds);

        (InGameManager.Battle as AttributeBattleController)?.AddTotalDamage(data.damage);
        return base.Damage(data, false);
    }
}
