using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The guild raid's colossus. It cannot be hurt or moved; the damage dealt to it is the battle's score.</summary>
[BossTemplate("GuildRaid_Fire", Figure = "colossus_fire", Size = 1.35f)]
[BossTemplate("GuildRaid_Ice", Figure = "colossus_ice", Size = 1.35f)]
[BossTemplate("GuildRaid_Lightning", Figure = "colossus_lightning", Size = 1.35f)]
public sealed class BossGuildRaid : Boss
{
    const float ShareOfValue = .0001f;

    float weakValue, regValue;

    internal override Type StateMachine => typeof(BossGuildRaidFSMModule);

    public override void Init()
    {
        base.Init();
        var row = GuildSystem.GuildRaidInfo?.bossSpec ?? throw new InvalidOperationException("No guild raid is open.");
        (weakValue, regValue) = (row.weak_value * ShareOfValue, row.reg_value * ShareOfValue);
        CameraManager.Follower.AddTarget(trUnit);
    }

    /// <summary>The hit counts in every state of the battle.</summary>
    public override bool Damage(DamageData data, bool isForce)
    {
        data.isAttack = false;
        data.damage *= 1 + HeroEffectSystem.ValueRate(eHeroEffect.BOSS_DAMAGE_UP);
        data.damage += data.damage * HeroEffectSystem.BossRaidAttributeBonusState switch
        {
            eBossRaidAttributeBonusState.GOOD => weakValue,
            eBossRaidAttributeBonusState.BAD => -regValue,
            _ => 0,
        };
        (InGameManager.Battle as GuildRaidBattleController)?.AddTotalDamage(data.damage);
        return base.Damage(data, false);
    }

    /// <summary>This boss cannot be pulled.</summary>
    public override void MovePull(Vector3 goal, float duration, bool canOverride) { }

    public override GameTask ForceMove(Vector3 goal, float duration, Action? onUpdate = null, Action? onComplete = null, bool isTween = false) =>
        GameTask.Done;
}
