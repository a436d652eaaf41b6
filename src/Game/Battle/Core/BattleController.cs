using System.Diagnostics.CodeAnalysis;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Core;

/// <summary>
/// The base of every battle mode's controller; one exists while its mode is played. A subclass carries a
/// <see cref="BattleModeAttribute"/>, and its <see cref="Init"/> calls <see cref="Load"/>, then the base, then starts its sequences.
/// </summary>
/// <remarks>Sequences wait on <see cref="NewToken"/>. Leaving the mode cancels every token, and the rest of a sequence never runs.</remarks>
public partial class BattleController : Component
{
    /// <summary>Token names: one for spawning, one for walks, entrances and endings.</summary>
    public static readonly string CTS_SPAWN = "spawn", CTS_PROGRESS = "progress";

    const float BlackOutTime = .1f;

    readonly List<SceneObject> listTrObject = [];
    Dictionary<eHeroEffect, BattleVolatileEffect> _dicVolatileEffect = [];
    bool hasEscaped;

    /// <summary>Units fight only in BATTLE.</summary>
    public eBattleState State { get; private set; }

    public BattleDataBase? StageData { get; private set; }
    public BGModel? CurBG { get; protected set; }

    /// <summary>Scene objects that running skills have registered.</summary>
    public List<SceneObject> ListTrObject => listTrObject;

    /// <summary>The victory sequence is running; the HUD hides its exit button.</summary>
    public bool IsInEndProcess { get; protected set; }

    /// <summary>Bonuses for the time of this battle.</summary>
    public IReadOnlyDictionary<eHeroEffect, BattleVolatileEffect> DicVolatileEffect => _dicVolatileEffect;

    /// <summary>A despawn may advance the battle only while this is true, so that late despawns don't advance it twice.</summary>
    protected bool IsWaveOpen { get; private set; }

    protected static Hero hero => InGameManager.Hero!;

    /// <summary>Resets time, units, hero, camera, background and music. It leaves the state to the subclass's first sequence.</summary>
    public virtual void Init()
    {
        TimeManager.SetStageSelectTimeScale(1);
        TimeManager.SetMultTimeScale(1);
        IsInEndProcess = IsWaveOpen = hasEscaped = false;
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
        SetBackground(StageData?.GetBGResourceName());

        StageData?.ResetWave();
        ClearEnemy();
        UpdateBGM();
        InGameUI.SetControlPadActive(true);
        SoundManager.BgmPitchDefault();
        HeroEffectSystem.UpdateCloverBuff();
    }

    /// <summary>Called when the mode is left, before the controller is destroyed.</summary>
    public virtual void Clear()
    {
        ClearEnemy();
        UnLoadCurBG();
        this.CancelAllTokensFor();
        StageData?.Clear();
    }

    public virtual void OnKillEnemy() { }

    /// <summary>Called when an enemy's death sequence is over.</summary>
    public virtual void DespawnEnemy(UnitBase enemy)
    {
        if (UnitSpawner.ListSpawnedUnit.Contains(enemy)) UnitSpawner.DespawnEnemy(enemy);
    }

    /// <summary>Called when the hero dies.</summary>
    public virtual GameTask Fail() => GameTask.Done;

    public virtual void TimerOut() { }

    /// <summary>Starts the next wave, the boss or the ending. Overrides call the base first.</summary>
    public virtual void DoNextBattleAction() => CloseWave();

    /// <summary>The unit that enemies attack.</summary>
    public virtual UnitBase? GetEnemyTarget() => InGameManager.Hero;

    /// <summary>Has no effect after <see cref="Escape"/>.</summary>
    public void SetState(eBattleState state)
    {
        if (!hasEscaped) State = state;
    }

    /// <summary>Ends the battle for good; the mode is left when the fade is over.</summary>
    public virtual void Escape()
    {
        State = eBattleState.END;
        hasEscaped = true;
        CloseWave();
    }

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

    /// <summary>Chances and reductions stack multiplicatively, so they stay below 100 %.</summary>
    public void ChooseAddOrMultVolatileEffect(eHeroEffect type, double value)
    {
        if (type is eHeroEffect.ENEMY_SPAWN_AMOUNT_DOWN or eHeroEffect.BOSS_HP_DOWN or eHeroEffect.AVOID_RATE_UP)
            MultReverseVolatileEffect(type, value);
        else AddVolatileEffect(type, value);
    }

    /// <summary>Reads the stage that the data are about. Called before the base's <see cref="Init"/>.</summary>
    [MemberNotNull(nameof(StageData))]
    protected void Load(BattleDataBase data)
    {
        data.SetData();
        StageData = data;
    }

    protected static void SelectFirstWeapon() => PDManager.Data.Weapon.SetSelectedIdx(PDManager.Data.Weapon.FirstSlot);

    /// <summary>Places the hero at this x and lets him run to the right with the camera close behind, until <see cref="EndWalkIn"/>.</summary>
    protected static void StartWalkIn(float x)
    {
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        hero.SetStageIn(x);
        CameraManager.Follower.SetForceFollow();
    }

    protected static void EndWalkIn()
    {
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
    }

    protected void OpenWave() => IsWaveOpen = !hasEscaped;

    /// <summary>Stops spawning; despawns no longer advance the battle.</summary>
    protected void CloseWave()
    {
        IsWaveOpen = false;
        this.CancelTask(CTS_SPAWN);
    }

    /// <summary>Cancels the sequence that waits under this name, and returns a token for the next one.</summary>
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
        RefreshEquipment();
    }

    /// <summary>Takes the equipped items anew from the presets that apply now.</summary>
    protected static void RefreshEquipment()
    {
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

    protected void SetBackground(string? name)
    {
        UnLoadCurBG();
        if (name is null) return;
        CurBG = BGManager.LoadBG(name);
        Loop.Current.Rendering.Screen?.RenewMargins();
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

        /// <summary>Stacks multiplicatively: 20 % and 30 % give 44 %.</summary>
        public void MultReverseValue(double more)
        {
            double a = more / 10000, b = Value / 10000;
            Value = (a + b - a * b) * 10000;
        }
    }
}
