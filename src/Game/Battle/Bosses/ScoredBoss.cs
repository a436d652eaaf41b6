using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A boss that cannot be hurt or moved. The damage dealt to it is the battle's score.</summary>
public abstract class ScoredBoss : Boss
{
    const float ShareOfValue = .0001f;

    float weakValue, regValue;

    public override void MovePull(Vector3 goal, float duration, bool canOverride) { }

    public override GameTask ForceMove(Vector3 goal, float duration, Action? onUpdate = null, Action? onComplete = null, bool isTween = false) =>
        GameTask.Done;

    /// <summary>What a costume of the right element adds to the damage in a raid, and what one of the wrong element takes off, in ten-thousandths.</summary>
    private protected void SetRaidElements(int weak, int reg) => (weakValue, regValue) = (weak * ShareOfValue, reg * ShareOfValue);

    private protected double InRaid(double damage)
    {
        damage *= 1 + HeroEffectSystem.ValueRate(eHeroEffect.BOSS_DAMAGE_UP);
        return damage + damage * HeroEffectSystem.BossRaidAttributeBonusState switch
        {
            eBossRaidAttributeBonusState.GOOD => weakValue,
            eBossRaidAttributeBonusState.BAD => -regValue,
            _ => 0,
        };
    }
}
