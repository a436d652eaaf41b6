using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>A monster: it spawns, walks to its target, fights, and gives gold and experience when killed.</summary>
public partial class Enemy : UnitBase
{
    const string SpawnTween = "SpawnAction_";
    const float KnockBack = 3, KnockBackTime = .3f, EffectTime = 3;

    // Set by the template.
    public EnemySkillController skillController { get; set; } = null!;

    /// <summary>Seconds from death to the death effect, and from there to the despawn.</summary>
    public float deathEffectDelay { get; set; } = .7f;

    /// <inheritdoc cref="deathEffectDelay"/>
    public float despawnDelay { get; set; } = .4f;

    public bool autoDeathEffect { get; set; } = true;

    public SpecMonster? SpecMonster { get; private set; }

    /// <summary>Where it is seen to stand, which may be beside its position.</summary>
    public Vector3 SeenPosition => Anim!.Object.Parent!.WorldPosition;

    /// <summary>The drop rows of the current stage.</summary>
    public static IReadOnlyList<SpecDrop> ListSpecDrop =>
        InGameManager.Battle?.StageData?.SpecStage is { drop_group_id: not 0 and var group } ? SpecCall.GetDrop(group) : [];

    /// <summary>Call it before <see cref="Init"/>.</summary>
    public void SetData(SpecMonster monster) => SpecMonster = monster;

    public override void Init()
    {
        base.Init();
        skillController.Init(this);
        fsmModule?.ChangeState(eUnitState.IDLE);
        target = InGameManager.Battle?.GetEnemyTarget();
        SpawnAction();
    }

    /// <summary>Plays the spawn effect.</summary>
    public virtual void SpawnAction()
    {
        var id = new TweenId(SpawnTween, Object.Id);
        FXManager.PoolSpawnFx(ePoolFXType.FX_Enemy_Spawn, EffectTime).SetParent(Object, keepsWorldTransform: false);
        Object.Scale = new Vector3(0, 0, 1);
        Tweens.Number(Object, 0, 1, .8f, static (body, wide) => body.Scale = body.Scale with { X = wide }).Ease(Ease.OutBack).Replaces(id);
        Tweens.Number(Object, 0, 1, .6f, static (body, high) => body.Scale = body.Scale with { Y = high }).Ease(Ease.OutBack).Id(id);
    }

    public override SkillBase? GetAvailableSkill() => skillController.GetAvailableSkill();

    public override bool Damage(DamageData data, bool isForce)
    {
        // A boss's entrance kills enemies while the state is still READY.
        bool isKilledNow = base.Damage(data, isForce || data.owner is { UnitType: eUnitType.BOSS });
        SoundManager.PlaySFX(SFX.sfx_enemy_hit);
        if (data.isShowDamageText && !Death && InGameManager.Battle is { State: eBattleState.BATTLE })
            UnitSpawner.AddShakeBodyQueue(this);
        if (isKilledNow) ShowLastBlow(data);
        return isKilledNow;
    }

    public override void ClearUnit()
    {
        base.ClearUnit();
        skillController.Clear();
    }

    public override void KillUnit(DamageData? data)
    {
        base.KillUnit(data);
        SoundManager.PlaySFX(SFX.sfx_enemy_death);
        LogManager.RunCrashLogged(
            static kill => InGameManager.Battle?.PayKill(kill.Victim, kill.Killer is { UnitType: eUnitType.HERO or eUnitType.ALLY }), (Victim: this, Killer: data?.owner));

        PDManager.Data.AlwaysSave.AddEnemyKillCount();
        _ = DespawnMonster();
        InGameManager.Battle?.OnKillEnemy();
    }

    /// <summary>Shows a speech bubble, replacing the previous one.</summary>
    public void CreateDialogue(string keyStr, eSpeechBubbleSpeakerType speakerType, float duration) =>
        FXSpeechBubble.Say(keyStr, duration, eSpeechBubbleType.NORMAL, speakerType, DialogueAnchor, eSpeechBubbleOrderLevel.ONE);

    private protected void ShowDeathEffect(float size)
    {
        if (DeathFx.Length == 0) return;
        var fx = FXManager.PoolSpawnFx(DeathFx, EffectTime);
        fx.WorldPosition = SeenPosition + Anim!.Mirrored(TrDespawnFxAnchor?.Position ?? default);
        fx.Scale = new Vector3(size);
    }

    /// <summary>The feedback queues skip dead units, so the killing hit's feedback is shown directly.</summary>
    void ShowLastBlow(in DamageData data)
    {
        Anim?.ShowFlash();
        ShowDamageEffect(data.hitEffectMain);
        // A knock-back could throw a dying boss out of view.
        if (UnitType == eUnitType.BOSS) return;
        var away = Ground.Direction(InGameManager.Hero!.Position, Position);
        MovePull(Position + away * KnockBack, KnockBackTime, true);
    }

    async GameTask DespawnMonster()
    {
        var life = Lifetime;
        InGameManager.Battle?.StageData?.AddKillCount();
        if (!await life.Seconds(deathEffectDelay)) return;
        if (autoDeathEffect) ShowDeathEffect(1);
        if (await life.Seconds(despawnDelay)) InGameManager.Battle?.DespawnEnemy(this);
    }
}
