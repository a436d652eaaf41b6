/*
 * Translates between clover buff types and hero effects in both directions, while starting up and
 * ending a buff do nothing here.
 */
namespace Thornvale.Game.Systems;

/// <summary>Lights the clover's buffs and puts them out. They stay dark yet.</summary>
public static partial class CloverBuffSystem
{
    public static void Init() { }

    public static void InactiveCloverBuff(CloverBuffData data) { }

    /// <summary>
    /// TIME_SCALE has no hero effect here and gives NONE, as does any other unlisted type.
    /// </summary>
    public static eHeroEffect GetCloverBuffType(eCloverBuffType buffType) => buffType switch
    {
        eCloverBuffType.ATK_POWER_RATE_UP => eHeroEffect.ATK_POWER_RATE_UP,
        eCloverBuffType.MAX_HP_RATE_UP => eHeroEffect.MAX_HP_RATE_UP,
        eCloverBuffType.BOSS_DAMAGE_UP => eHeroEffect.BOSS_DAMAGE_UP,
        eCloverBuffType.GOLD_GAIN_RATE_UP => eHeroEffect.GOLD_GAIN_RATE_UP,
        _ => eHeroEffect.NONE,
    };

    /// <summary>
    /// Mirrors the switch above; a pair added to just one of them would not survive the round trip.
    /// </summary>
    public static eCloverBuffType GetCloverBuffType(eHeroEffect buffType) => buffType switch
    {
        eHeroEffect.ATK_POWER_RATE_UP => eCloverBuffType.ATK_POWER_RATE_UP,
        eHeroEffect.MAX_HP_RATE_UP => eCloverBuffType.MAX_HP_RATE_UP,
        eHeroEffect.BOSS_DAMAGE_UP => eCloverBuffType.BOSS_DAMAGE_UP,
        eHeroEffect.GOLD_GAIN_RATE_UP => eCloverBuffType.GOLD_GAIN_RATE_UP,
        _ => eCloverBuffType.NONE,
    };
}
