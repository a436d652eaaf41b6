using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// A boss. One that controls the battle enters with all eyes on it, and its end is the end of the fight; any other is one more enemy of
/// its wave.
/// </summary>
public partial class Boss : Enemy
{
    public static readonly string CTS_BOSS_STOP = "boss_stop";

    const double DeadlyDamage = 1e19;
    const float StopTime = 1.65f;

    /// <summary>His entrance holds the field; the battle waits for its end.</summary>
    public bool BossSequencePending { get; protected set; }

    /// <summary>Set by the spawner before <see cref="Init"/>.</summary>
    public bool isControlBattleEnvironment { get; internal set; }

    public void SetSkipCutScene(bool isActive) => isControlBattleEnvironment = isActive;

    public override void Init()
    {
        base.Init();
        BossSequencePending = false;
        // An entrance that was broken off has left it anywhere.
        Body.SetActive(true);
        Body.Position = Body.Angles = Vector3.Zero;
    }

    /// <summary>The hero, the boss and all others stand still for so many seconds of game time.</summary>
    public void LockUnit(float duration)
    {
        Hold(InGameManager.Hero);
        // He is on no list yet while he enters.
        Hold(this);
        foreach (var unit in UnitSpawner.ListAlivedEnemy) Hold(unit);

        void Hold(UnitBase? unit)
        {
            if (unit?.fsmModule is not { } states) return;
            states.ChangeState(eUnitState.IDLE);
            states.SetLock(duration);
        }
    }

    /// <summary>His coming blows the others away.</summary>
    public void KillAllEnemy()
    {
        if (!isControlBattleEnvironment) return;
        using var alive = PooledList<UnitBase>.Of(UnitSpawner.ListAlivedEnemy);
        foreach (var unit in alive)
        {
            if (unit.UnitType != eUnitType.ENEMY) continue;
            BlowAway(unit);
            SoundManager.PlaySFX(SFX.sfx_enemy_boss_appear);
        }
        MissionConditionSystem.ReportMission(eMissionType.KILL_MONSTER, 1);
    }

    /// <summary>The first few of them. Only when they were fewer does the mission count.</summary>
    public void KillCountEnemy(int amount)
    {
        using var alive = PooledList<UnitBase>.Of(UnitSpawner.ListAlivedEnemy);
        int killed = 0;
        foreach (var unit in alive)
        {
            if (killed == amount) return;
            if (unit.UnitType != eUnitType.ENEMY) continue;
            BlowAway(unit);
            killed++;
        }
        MissionConditionSystem.ReportMission(eMissionType.KILL_MONSTER, 1);
    }

    /// <summary>They see what is coming.</summary>
    public void EmoteUnit()
    {
        foreach (var unit in UnitSpawner.ListAlivedEnemy)
            if (unit is { UnitType: eUnitType.ENEMY, Death: false }) Startle(unit, 1);
    }

    /// <summary>The battle holds its breath. Real time goes on.</summary>
    public async GameTask BossStop()
    {
        this.RefreshTaskToken(CTS_BOSS_STOP);
        TimeManager.SetMultTimeScale(0);
        await Wait.RealSeconds(StopTime);
        TimeManager.SetMultTimeScale(1);
    }

    protected static void Startle(UnitBase unit, float seconds) => FXSpeechBubble.Say(
        "!", seconds, eSpeechBubbleType.SURPRISE, eSpeechBubbleSpeakerType.NORMAL, unit.DialogueAnchor, eSpeechBubbleOrderLevel.ONE);

    protected override void Disabled()
    {
        BossSequencePending = false;
        this.CancelAllTokensFor();
    }

    void BlowAway(UnitBase unit)
    {
        var push = new SkillAbilityData(this, eSkillAbility.cc_knockback, 0, 500, 1, 1, 0, 10000, 0);
        Attack(new DamageData(DeadlyDamage, false, unit.Position) { isForceKill = true, listSkillAbility = [push] }, unit);
    }
}
