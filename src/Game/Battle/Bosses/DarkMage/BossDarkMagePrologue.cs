/*
 * Plays the prologue's scripted arrival of the dark mage as one sequence, started by Init.
 * SetBossPosition puts the boss in the place of its actor; then the sequence leads through Charge,
 * SkillStop, Dash, Freeze and Quake to Teleport, which hands the battle back. Dash starts a tween
 * of its own that moves the spell, fells the actors it reaches and turns the camera to the hero.
 * The tweens share AppearTween, so that ClearUnit can stop them all, and trDashEffect links the
 * spell's tween to Teleport.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// The prologue's dark mage. It replaces its actor, sends a spell through the enemy actors, stops time and teleports to the hero. The
/// entrance runs on real time and the spell on game time, so the freeze holds the spell in mid-air.
/// </summary>
[BossTemplate("DarkMagePrologue", Figure = "dark_mage", Size = 1.1f)]
public sealed class BossDarkMagePrologue : StageBoss
{
    const string LinePrefix = "Prologue_Dialogue_DarkMage_Attack_";
    const float EntranceLock = 3.7f, FlashTime = .5f, DashTime = 5, FellingReach = 20, CameraSwitchDistance = 30, MusicCue = 17.6f;

    static readonly Color Violet = Utils.GetColor("7100BC");

    SceneObject? trDashEffect;

    protected override string Key => "DARK_MAGE";
    protected override SFX Cry => SFX.vox_darkmage_01;
    protected override eBossThumbnailType Thumbnail => eBossThumbnailType.MANDRILL;
    protected override eBossCutSceneType CutScene => eBossCutSceneType.NONE;
    protected override bool ReportsKill => false;

    static CameraFollower Follower => CameraManager.Follower;

    public override void Init()
    {
        // The base must come first: it clears BossSequencePending and resets the body, which would
        // undo the start of the entrance.
        base.Init();
        ShowBossSequence();
    }

    /// <summary>No spawn effect: the boss replaces an actor that is already visible.</summary>
    public override void SpawnAction() { }

    public override void SetBossPosition()
    {
        // The scene must hold a DARK_MAGE actor; an empty list throws here.
        var actor = ActorReference.GetReference(eScenarioActor.DARK_MAGE)[0].Object;
        Object.WorldPosition = actor.WorldPosition;
        Anim!.SetFlip(true);
        actor.SetActive(false);
    }

    /// <summary>Nearly stops the battle for one second of real time.</summary>
    public async GameTask SkillStop()
    {
        FXManager.PoolSpawnFx(ePoolFXType.FX_Guardian_Start, .3f).WorldPosition = Body.ToWorld(new Vector3(6, 6.5f, 0));
        SoundManager.PlaySFX(Cry);
        SoundManager.PlaySFX(SFX.sfx_darkmage_skill_02);
        Anim!.ChangeSortLayerSkillReady();
        InGameUI.ShowHideSkillDimmed(true);
        TimeManager.SetMultTimeScale(.05f);
        // Must be real time: at a scale of .05, one second of game time would take twenty.
        await Wait.RealSeconds(1);
        TimeManager.SetMultTimeScale(1);
        InGameUI.ShowHideSkillDimmed(false);
        Anim.ChangeSortLayerCharacter();
    }

    void ShowBossSequence()
    {
        // Holds the battle controller back until Teleport clears it. The collider, switched off
        // below, also comes back only there.
        BossSequencePending = true;
        LockUnit(EntranceLock);
        SetCollider(false);
        SoundManager.PlaySFX(SFX.sfx_darkmage_skill_01);
        // The pauses add up in real seconds: Charge comes at 4, SkillStop at 6.35, Dash at 7.35,
        // Freeze at 11.35, Quake at 12.35 and Teleport at 13.35. SkillStop is not awaited, so the
        // pause of 1 after it has to cover its own second.
        Tweens.Sequence()
            .Call(LookAtMage)
            .Pause(1.5f).Append(MoveBody(Body.Position, Vector3.Zero, 2))
            .Call(() => CreateDialogue(Line(1), eSpeechBubbleSpeakerType.EVIL, SpeechTime))
            .Pause(.5f).Call(Charge)
            .Pause(1).Call(() => Anim!.PlayerCustomAnim(nameof(eAnimKey.Attack_2_Loop), true, 1))
            .Pause(.5f).Call(() => Anim!.PlayerCustomAnim(nameof(eAnimKey.Forward), false, 1))
            .Pause(.85f).Call(() => _ = SkillStop())
            .Pause(1).Call(Dash)
            .Pause(4).Call(Freeze)
            .Pause(1).Call(Quake)
            .Pause(1).Call(Teleport)
            .Tween.Replaces(AppearTween).RealTime();
    }

    void LookAtMage()
    {
        SoundManager.PlaySFX(SFX.sfx_camera_transition);
        Follower.SetTarget(Body);
        CameraManager.SetSmooth(eCameraSmooth.SMOOTH);
    }

    void Charge()
    {
        SkillFx.Show(ePoolFXType.FX_DarkMage_01, new Vector3(Position.X, 0, 0));
        Follower.SetOffset(new Vector3(0, 6, -6));
        Anim!.PlayerCustomAnim(nameof(eAnimKey.Attack_2), false, 1);
        SoundManager.PlaySFX(SFX.sfx_darkmage_skill_01);
    }

    void Dash()
    {
        Blast();
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        var start = new Vector3(Position.X, 0, 0);
        trDashEffect = SkillFx.Show(ePoolFXType.FX_DarkMage_02, start, DashTime);
        trDashEffect.Scale = new Vector3(-2, 2, 2);
        Follower.SetTarget(trDashEffect);
        Follower.SetOffset(new Vector3(-10, 6, -6));

        var standing = ActorReference.GetReference(eScenarioActor.PROLOGUE_ENEMY);
        var hero = InGameManager.Hero!;
        bool isWatchingHero = false;
        // This tween runs on game time for 5 seconds, but Freeze comes after 4, when the spell has
        // covered about four fifths of its way. The remainder runs once Teleport restores the time
        // scale, with the effect already gone.
        Tweens.Vector(this, start, hero.Position + new Vector3(3, 0, 0), DashTime, (_, place) =>
        {
            trDashEffect?.WorldPosition = place;
            FellActors(standing, place.X);
            // The camera changes over once, at the first step that brings the spell within 30
            // units of the hero: with the hero at X 0, as soon as the spell is below 30.
            if (isWatchingHero || place.X - hero.Position.X >= CameraSwitchDistance) return;
            isWatchingHero = true;
            WatchHero();
            Follower.SetOffset(new Vector3(5, 6, -6));
            CameraManager.SetSmooth(eCameraSmooth.HARD);
        }).Ease(Ease.Linear).Id(AppearTween).OnDone(() =>
        {
            HideDash();
            Anim!.PlayIdle();
        });
    }

    /// <summary>The first actor of the list is never tested.</summary>
    void FellActors(List<ActorReference> standing, float dashX)
    {
        // Walks backwards because fallen actors are removed from the list, which also keeps them
        // from falling twice.
        for (int i = standing.Count - 1; i >= 1; i--)
        {
            var actor = standing[i].Object;
            // The spell comes from the right and fells actors up to 20 units ahead of it: at X 50,
            // everyone beyond 30 falls.
            if (actor.WorldPosition.X <= dashX - FellingReach) continue;
            actor.Get<ActorBase>()!.PlayAnim(nameof(eAnimKey.Death), false, 1);
            var push = new Vector3(Dice.Looks.Next(1f, 3f), 0, Dice.Looks.Next(-3f, 3f));
            Tweens.Vector(actor, actor.Position, actor.Position + push, .3f, static (pushed, place) => pushed.Position = place).Id(AppearTween);
            standing.RemoveAt(i);
        }
    }

    static void Freeze()
    {
        Flash(Color.White);
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        SoundManager.PlaySFX(SFX.sfx_hero_surprise);
        AutoSpeechSystem.CreateDialogue(Line(2), 1, eSpeechBubbleOrderLevel.THREE, true, eSpeechBubbleType.SURPRISE);
        // Stops the spell's tween in mid-flight. Only Teleport sets the scale back to 1, so the
        // steps between must run on real time.
        TimeManager.SetMultTimeScale(0);
    }

    void Quake()
    {
        SoundManager.PlayBGM(BGM.bgm_darkmage, startTime: MusicCue);
        SoundManager.PlaySFX(SFX.sfx_earthquake);
        AutoSpeechSystem.CreateDialogue(Line(3), 2, eSpeechBubbleOrderLevel.THREE, true, eSpeechBubbleType.NORMAL);
        SoundManager.PlaySFX(SFX.vox_hero_surprise_a_nit_01);
        // Ten shakes, .1 seconds apart, fill the second until Teleport. Without RealTime they
        // would stand still, as game time is stopped.
        Tweens.Call(.1f, static () => CameraManager.VibrateCamera(eCameraVibrate.WEAK)).Loops(10).Id(AppearTween).RealTime();
    }

    void Teleport()
    {
        TimeManager.SetMultTimeScale(1);
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        Follower.SetOffsetZero();
        Blast();
        // Moves the root, not just the body, so he fights on from 6 units to the right of the
        // hero.
        Object.WorldPosition = InGameManager.Hero!.Position + new Vector3(6, 0, 0);
        HideDash();
        SoundManager.PlaySFX(SFX.sfx_darkmage_teleport);
        SkillFx.Show(ePoolFXType.FX_DarkMage_03, Position with { Y = 0 });
        SetCollider(true);
        BossSequencePending = false;
    }

    /// <summary>
    /// Called by Teleport and again when the spell's tween ends, so it must bear a second call.
    /// Setting the field to null also makes the tween's later steps skip the effect, which has gone
    /// back to the pool.
    /// </summary>
    void HideDash()
    {
        if (trDashEffect is { IsActive: true }) FXManager.Despawn(trDashEffect);
        trDashEffect = null;
    }

    static void Blast()
    {
        Flash(Violet);
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        CameraManager.FlashEffect();
    }

    static void Flash(Color color)
    {
        // After a skip the panel carries the change of mode, which a new fade would cancel.
        if (!InGameManager.isChaingingBattleMode) LobbyUI.FadeInOutPanel.FadeIn(color, null, FlashTime);
    }

    /// <summary>
    /// Builds the key of a numbered line: 2 gives "Prologue_Dialogue_DarkMage_Attack_2", which is
    /// then localized.
    /// </summary>
    static string Line(int number) => (LinePrefix + number).Localize();
}
