using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// The base of all bosses. A boss that controls the battle plays an entrance, and its death ends the fight; any other fights as one more
/// enemy of its wave. See <see cref="BossTemplateAttribute"/> for how a class is found.
/// </summary>
public partial class Boss : Enemy
{
    public static readonly string CTS_BOSS_STOP = "boss_stop";

    const double DeadlyDamage = 1e19;
    const float StopTime = 1.65f;

    bool hasShouted;

    /// <summary>True while the entrance runs; the battle controller waits for it.</summary>
    public bool BossSequencePending { get; protected set; }

    /// <summary>Set by the spawner before <see cref="Init"/>.</summary>
    public bool isControlBattleEnvironment { get; internal set; }

    /// <summary>The colour of its shout as it sweeps the field.</summary>
    public virtual Color ShoutColor { get; } = new(1, .88f, .4f);

    /// <summary>It never moves or strikes by itself. Of several, only the one that the hero fights is seen.</summary>
    internal virtual bool WaitsForTurn => false;

    [PublicAPI] public void SetSkipCutScene(bool isActive) => isControlBattleEnvironment = isActive;

    public override void Init()
    {
        base.Init();
        BossSequencePending = hasShouted = false;
        // An interrupted entrance may have left the body hidden or displaced.
        Body.SetActive(true);
        Body.Position = Body.Angles = Vector3.Zero;
    }

    /// <summary>Locks the hero, the boss and all living enemies in IDLE for so many seconds of game time.</summary>
    public void LockUnit(float duration)
    {
        Hold(InGameManager.Hero);
        // During Init the boss is not in the spawner's lists yet.
        Hold(this);
        foreach (var unit in UnitSpawner.ListAlivedEnemy) Hold(unit);

        void Hold(UnitBase? unit)
        {
            if (unit?.fsmModule is not { } states) return;
            states.ChangeState(eUnitState.IDLE);
            states.SetLock(duration);
        }
    }

    /// <summary>Kills every ordinary enemy, if this boss controls the battle.</summary>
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

    /// <summary>Kills up to so many ordinary enemies. The kill mission is reported only if the whole list was walked.</summary>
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

    /// <summary>Shows a "!" over every ordinary enemy.</summary>
    public static void EmoteUnit()
    {
        foreach (var unit in UnitSpawner.ListAlivedEnemy)
            if (unit is { UnitType: eUnitType.ENEMY, Death: false }) Startle(unit, 1);
    }

    /// <summary>Stops game time for the length of the cut-in.</summary>
    public async GameTask BossStop()
    {
        this.RefreshTaskToken(CTS_BOSS_STOP);
        TimeManager.SetMultTimeScale(0);
        await Wait.RealSeconds(StopTime);
        TimeManager.SetMultTimeScale(1);
    }

    /// <summary>True once in an entrance, unless the boss is already speaking.</summary>
    internal bool TryShout()
    {
        bool isFirst = !hasShouted;
        hasShouted = true;
        return isFirst && !SpeechDirector.IsSpeaking(DialogueAnchor);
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
        var push = new SkillAbilityData(this, eSkillAbility.cc_knockback, arg2: 500, arg3: 1);
        Attack(new DamageData(DeadlyDamage, false, unit.Position) { isForceKill = true, listSkillAbility = [push] }, unit);
    }
}
