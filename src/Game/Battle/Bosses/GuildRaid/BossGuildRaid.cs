/*
 * Sets up the colossus from the open raid's row and turns the hits on it into raid score. Init
 * needs GuildSystem.GuildRaidInfo with a boss row and throws without it. Damage converts the
 * amount with InRaid, adds it to the raid controller's total and then hands the hit to the base
 * class.
 */
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The guild raid's colossus.</summary>
[BossTemplate("GuildRaid_Fire", Figure = "colossus_fire", Size = 1.35f)]
[BossTemplate("GuildRaid_Ice", Figure = "colossus_ice", Size = 1.35f)]
[BossTemplate("GuildRaid_Lightning", Figure = "colossus_lightning", Size = 1.35f)]
public sealed class BossGuildRaid : ScoredBoss
{
    internal override Type StateMachine => typeof(BossGuildRaidFSMModule);

    public override void Init()
    {
        base.Init();
        var row = GuildSystem.GuildRaidInfo?.bossSpec ?? throw new InvalidOperationException("No guild raid is open.");
        SetRaidElements(row.weak_value, row.reg_value);
        CameraManager.Follower.AddTarget(trUnit);
    }

    /// <summary>The hit counts in every state of the battle.</summary>
    public override bool Damage(DamageData data, bool isForce)
    {
        data.isAttack = false;
        // Written back into the data, so the score and the base class work from the same number.
        data.damage = InRaid(data.damage);
        (InGameManager.Battle as GuildRaidBattleController)?.AddTotalDamage(data.damage);
        // The caller's isForce is not passed on; the base class gets false for every hit.
        return base.Damage(data, false);
    }
}
