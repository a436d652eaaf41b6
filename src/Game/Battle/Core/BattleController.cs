using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>
/// Leads the fights of one battle mode: each mode has an heir of its own, which exists while the mode is played. It makes its battle data,
/// then calls <see cref="Init"/>, then starts its own sequences.
/// </summary>
public class BattleController : Component
{
    /// <summary>Names of the tokens under which modes wait: for waves, and for walks, entrances and ends.</summary>
    public static readonly string CTS_SPAWN = "spawn", CTS_PROGRESS = "progress";

    const float BlackOutTime = .1f;

    readonly List<SceneObject> listTrObject = [];
    Dictionary<eHeroEffect, BattleVolatileEffect> _dicVolatileEffect = [];

    /// <summary>Units fight only in BATTLE.</summary>
    public eBattleState State { get; private set; }

    public BattleDataBase? StageData { get; protected set; }
    public BGModel? CurBG { get; protected set; }

    /// <summary>What running skills have put into the scene.</summary>
    public List<SceneObject> ListTrObject => listTrObject;

    /// <summary>There is nothing left to leave.</summary>
    public bool IsInEndProcess { get; protected set; }

    /// <summary>Bonuses for the time of this battle.</summary>
    public IReadOnlyDictionary<eHeroEffect, BattleVolatileEffect> DicVolatileEffect => _dicVolatileEffect;

    protected static Hero hero => InGameManager.Hero!;

    /// <summary>Sets the scene: time, field, hero, camera, background, music. The heir's first sequence sets the state.</summary>
    public virtual void Init()
    {
        TimeManager.SetStageSelectTimeScale(1);
        TimeManager.SetMultTimeScale(1);
        IsInEndProcess = false;
        BattleFeelEffect.Init();
        UnitSpawner.Clear();
        FXManager.Flush(eFXLayerLevel.DEEP);
        UIFxManager.Flush(eFXLayerLevel.DEEP);
        InGameManager.SetBattleRootPos(0, 0, 0);
        CleanVolatileEffect();
        RefreshPlayer();

        hero.Object.SetActive(true);
        hero.Init();
        hero.Object.WorldPosition = Vector3.Zero;
        SetCamera();
        SetBackground();

        StageData?.ResetWave();
        ClearEnemy();
        UpdateBGM();
        InGameUI.SetControlPadActive(true);
        SoundManager.BgmPitchDefault();
        HeroEffectSystem.UpdateCloverBuff();
    }

    /// <summary>Before it is destroyed.</summary>
    public virtual void Clear()
    {
        ClearEnemy();
        UnLoadCurBG();
        this.CancelAllTokensFor();
        StageData?.Clear();
        StageData?.GetTimer()?.Stop();
    }

    public virtual void OnKillEnemy() { }

    /// <summary>The enemy's end has been seen.</summary>
    public virtual void DespawnEnemy(UnitBase enemy)
    {
        if (UnitSpawner.ListSpawnedUnit.Contains(enemy)) UnitSpawner.DespawnEnemy(enemy);
    }

    /// <summary>The hero has fallen.</summary>
    public virtual GameTask Fail() => GameTask.Done;

    public virtual void TimerOut() { }

    /// <summary>The next wave, the boss, or the end. Heirs call this first.</summary>
    public virtual void DoNextBattleAction() => this.CancelTask(CTS_SPAWN);

    /// <summary>Whom the enemies are after.</summary>
    public virtual UnitBase? GetEnemyTarget() => InGameManager.Hero;

    public void SetState(eBattleState state) => State = state;

    public void Escape() => State = eBattleState.END;

    public void UpdateBGM()
    {
        const string none = "NONE";
        if (StageData?.SpecStage is not { } stage) return;
        if (stage.sound_resource is { } music && music != none) Guard.Run(SoundManager.ContinueBGM, music);
        if (Enum.TryParse(stage.amb_sound_resource, out SFX ambience)) Guard.Run(SoundManager.PlayAMB, ambience);
        else Guard.Run(SoundManager.StopAMB);
    }

    public void UnLoadCurBG()
    {
        if (CurBG == null) return;
        CurBG.SetSkyOrigin(false);
        BGManager.UnLoadBG(CurBG.Object.Name);
        CurBG = null;
    }

    public void ClearEnemy()
    {
        UnitSpawner.Clear();
        this.CancelTask(CTS_SPAWN);
    }

    public void CleanVolatileEffect() => _dicVolatileEffect = [];

    public void AddVolatileEffect(eHeroEffect type, double value)
    {
        if (_dicVolatileEffect.TryGetValue(type, out var effect)) effect.AddValue(value);
        else _dicVolatileEffect[type] = new BattleVolatileEffect(type, value);
    }

    /// <inheritdoc cref="BattleVolatileEffect.MultReverseValue"/>
    public void MultReverseVolatileEffect(eHeroEffect type, double value)
    {
        if (_dicVolatileEffect.TryGetValue(type, out var effect)) effect.MultReverseValue(value);
        else _dicVolatileEffect[type] = new BattleVolatileEffect(type, value);
    }

    /// <summary>Chances and reductions never reach the whole.</summary>
    public void ChooseAddOrMultVolatileEffect(eHeroEffect type, double value)
    {
        if (type is eHeroEffect.ENEMY_SPAWN_AMOUNT_DOWN or eHeroEffect.BOSS_HP_DOWN or eHeroEffect.AVOID_RATE_UP)
            MultReverseVolatileEffect(type, value);
        else AddVolatileEffect(type, value);
    }

    /// <summary>A new token in the place of the one that the last run waits on.</summary>
    protected CancellationToken NewToken(string name)
    {
        this.CancelTask(name);
        return this.GetTaskToken(name);
    }

    protected override void Destroyed() => this.CancelAllTokensFor();

    static void RefreshPlayer()
    {
        HeroEffectSystem.UpdateStageVolatileEffect();
        HeroEffectSystem.UpdateAll();
        HeroEffectSystem.UpdateAllStateData(0);
        var player = PDManager.Data;
        player.Weapon.UpdateEquippedData();
        player.Armor.UpdateEquippedData();
        player.Costume.UpdateEquippedData();
        player.Pet.UpdateEquippedData();
    }

    static void SetCamera()
    {
        CameraManager.SetMainCamOrigin();
        CameraManager.NoiseEffectOff();
        CameraManager.ScreenCircleActive(false);
        CameraManager.BreakEffectOff();
        CameraManager.ChangeMainCamRotationX(CameraManager.DEFAULT_CAM_ROTATION_X);
        var follower = CameraManager.Follower;
        follower.SetTarget(hero.trUnit);
        follower.SetOffsetZero();
        follower.SetOffsetRotationYZero();
        follower.SetFollowActive(true);
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        follower.SetForceFollow();
        follower.SetClamp(false);
    }

    void SetBackground()
    {
        UnLoadCurBG();
        if (StageData?.GetBGResourceName() is not { } name) return;
        CurBG = BGManager.LoadBG(name);
        CurBG.TileMapRollImmediately();
        CurBG.StartTileMapRolling();
        CurBG.SetSideActive(true);
        CurBG.SetColliderActive(true);
        CurBG.InitCamFollow();
        BGManager.SetBlackOutBackBG(false, BlackOutTime);
        BGManager.SetBlackOutFrontBG(false, BlackOutTime);
    }

    /// <summary>A bonus for the time of a battle.</summary>
    public sealed class BattleVolatileEffect(eHeroEffect type, double value)
    {
        public eHeroEffect Type { get; } = type;
        public double Value { get; private set; } = value;

        public void AddValue(double more) => Value += more;

        /// <summary>Each takes its share of what the others have left: 20 % and 30 % are 44 %.</summary>
        public void MultReverseValue(double more)
        {
            double a = more / 10000, b = Value / 10000;
            Value = (a + b - a * b) * 10000;
        }
    }
}
