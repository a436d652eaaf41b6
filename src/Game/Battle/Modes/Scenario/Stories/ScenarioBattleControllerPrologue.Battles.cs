/*
 * Runs the prologue's fights as timed scripts of speech, camera moves, sounds and spawns.
 * PlayOpeningBattles builds the battlefield and then plays the first three fights in order. They
 * share the wave number in StageData: SpawnEnemy reads it to choose where enemies stand, and
 * EndBattle raises it for the next fight. The fourth fight runs later, as a step of its own
 * between cut scenes, and relies on SpawnArgerAndCrew having placed its enemies. Waits carry
 * FlowToken or go through helpers of the mode, so a script is spread over many frames.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <content>The scripted battles.</content>
public sealed partial class ScenarioBattleControllerPrologue
{
    const string LinePrefix = "Prologue_Dialogue_";
    const int CrewWave = 4, ArgerWave = 5;
    const float CrowdDelay = .02f;

    static readonly Vector3[] CrewPositions = [new(15, 0, -4), new(15, 0, 4), new(20, 0, -4), new(20, 0, 4), new(25, 0, -4), new(25, 0, 4)];
    static readonly Vector3 ArgerPosition = new(25, 0, 0);

    /// <summary>Which of the living enemies, counted from 1, says which line.</summary>
    static readonly (int Speaker, int Line)[] Taunts = [(3, 3), (5, 4), (11, 5), (21, 6)];

    /// <summary>
    /// Null until SpawnBossDarkMage sets it in the third fight; SpawnArgerAndCrew later replaces
    /// the mage with Arger. In the first fight the mage is only actorBoss, a figure on the
    /// battlefield and not a unit that can be fought.
    /// </summary>
    Boss boss = null!;
    SceneObject goBattleField = null!;
    ActorBase actorBoss = null!;

    static CameraFollower Follower => CameraManager.Follower;
    /// <summary>
    /// Without a guardian module or a guardian skill the pattern fails and this is false, so loops
    /// and waits on it end at once.
    /// </summary>
    static bool IsGuardianPerforming => hero.Module<HeroGuardianModule>()?.GuardianSkill is { Pending: true };

    async GameTask PlayOpeningBattles()
    {
        // With the option at 0 only the music starts. PrologueStep then keeps the value that Flow
        // gave it, and the first cut scene is reported under that step.
        if (SpecCall.Option(eOption.PROLOGUE_BATTLE_ON) == 0)
        {
            SoundManager.PlayBGM(BGM.bgm_scenario);
            return;
        }
        // Build returns an inactive object, so the search for the mage must include inactive ones.
        // The army goes below the battlefield and is switched on now, to appear together with it
        // in OpenOnMage.
        goBattleField = Story.Build("battlefield", Object);
        actorBoss = goBattleField.GetBelow<ActorBase>(includeInactive: true)!;
        Story.Build("army", goBattleField).SetActive(true);
        SoundManager.StopAll();
        SoundManager.PlayBGM(BGM.bgm_prologue_darkmage);
        await PlayBattle01();
        await PlayBattle02();
        await PlayBattle03();
        // Flow passes this value on as the number of the cut scenes that follow.
        PrologueStep = FirstBattleStep + 1;
    }

    /// <summary>The mage's taunt, a pan over his army, and the first fight.</summary>
    async GameTask PlayBattle01()
    {
        // OpenOnMage is handed to the fade as a callback. It shows the battlefield, aims the
        // camera at the mage and spawns the first wave, which the rest of this script needs.
        LobbyUI.FadeInOutPanel.FadeIn(Color.Black, OpenOnMage);
        await Seconds(1.55);

        actorBoss.PlayAnim(nameof(eAnimKey.Forward), false, 1);
        actorBoss.CreateDialogue(Line(1), eSpeechBubbleSpeakerType.EVIL, 2);
        SoundManager.PlaySFX(SFX.vox_darkmage_02);
        Follower.SetOffset(new Vector3(0, 1, -1));
        await Seconds(1.6);

        actorBoss.PlayAnim(nameof(eAnimKey.Idle), false, 1);
        Follower.SetTarget(hero.trUnit);
        Follower.SetOffsetZero();
        SoundManager.PlaySFX(SFX.sfx_camera_transition);
        // Goes through 20, 18 and so on down to 2: ten values, 0.1 seconds apart, so the change
        // takes about one second before the smoothing is set to 1.
        for (int smoothing = 20; smoothing >= 2; smoothing -= 2)
        {
            Follower.SetSmooth(smoothing);
            await Seconds(.1);
        }
        Follower.SetSmooth(1);
        await Seconds(1);
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        Follower.SetOffset(new Vector3(0, 3, -3));
        await Seconds(2.5);

        goBattleField.SetActive(false);
        HeroSays(2, 2, SFX.vox_hero_surprise_heee_01);
        await Seconds(1.5);
        Follower.SetOffsetZero();
        StartScriptedFight();
        await WaitForFight();
        EndBattle();
    }

    void OpenOnMage()
    {
        // Showing the actors starts their idle loops.
        goBattleField.SetActive(true);
        Follower.SetOffset(new Vector3(0, -2, 2));
        CurBG!.SetColliderActive(false);
        Follower.SetTarget(actorBoss.Object);
        Follower.SetForceFollow();
        CurBG.TileMapRollImmediately();
        SpawnEnemy(0);
        PDManager.Data.Weapon.SetSelectedIdx(0);
    }

    /// <summary>A crowd, and the guardian's first call.</summary>
    async GameTask PlayBattle02()
    {
        // Flow sets three locks, and the script lifts them one at a time: the guardian here, then
        // the special skill and weapon switching during PlayBattle03.
        hero.guardianSkillLock = false;
        FillGuardianGauge();
        SoundManager.PlaySFX(SFX.sfx_monster_spawn);
        SpawnEnemy(CrowdDelay);
        await Seconds(.5);
        foreach (var (speaker, line) in Taunts)
        {
            var alive = UnitSpawner.ListAlivedEnemy;
            // The list is fetched anew for each taunt because the living enemies can change during
            // the pauses. The comparison is strict: speaker 21 is index 20 but needs at least 22
            // living enemies. A line without its speaker is dropped, while its pause stays.
            if (alive.Count > speaker) ((Enemy)alive[speaker - 1]).CreateDialogue(Line(line), eSpeechBubbleSpeakerType.EVIL, 2);
            await Seconds(.2);
        }
        await Seconds(2);
        HeroSays(12, 1.5f, SFX.vox_hero_fear_uhhh_01);
        await Seconds(1.5);

        StartScriptedFight();
        SoundManager.PlayBGM(BGM.bgm_splash);
        SoundManager.PlaySFX(SFX.sfx_skill_guardian_active);
        HeroSays(13, 3, SFX.vox_hero_guardian_shout_03);
        await WaitForFight();

        // A guardian that waits for a target can finish only if more enemies come.
        for (int pass = 0; IsGuardianPerforming; pass++)
        {
            if (pass < 2)
            {
                PDManager.Data.Weapon.SetSelectedIdx(pass + 1);
                HeroSays(14 + pass, 1);
            }
            // EndBattle has not run yet, so the wave number is unchanged and the crowd comes in
            // the same formation again.
            SpawnEnemy(CrowdDelay);
            // StartScriptedFight is called only once, before the loop, so each extra crowd has to
            // set this itself before the wait.
            isPendingForBattle = true;
            await WaitForFight();
        }
        EndBattle();
    }

    /// <summary>The dark mage, who cannot be beaten; the script ends the fight.</summary>
    async GameTask PlayBattle03()
    {
        // The battlefield is shown only while the boss comes in, and is hidden again before the
        // talk starts.
        goBattleField.SetActive(true);
        if (!IsBossAlive())
        {
            await SpawnBossDarkMage();
            Follower.AddTarget(boss.trUnit);
        }
        goBattleField.SetActive(false);
        MageSays(16);
        await Seconds(1.5);
        HeroSays(17, 2.5f, SFX.vox_hero_silunde_01);
        await Seconds(2);

        FillGuardianGauge();
        hero.specialSkillLock = false;
        StartScriptedFight();
        await Seconds(2);
        hero.switchingLock = false;
        HeroSays(18, 2);
        await Seconds(1);
        // The remaining lines wait for the guardian to finish, however long that takes.
        await Wait.Until(static () => !IsGuardianPerforming, FlowToken);
        await Seconds(2);

        MageSays(19);
        await Seconds(1);
        HeroSays(20, 2, SFX.vox_hero_surprise_heee_03);
        await Seconds(2);
        HeroSays(21, 2);
        await Seconds(2);

        IsSkipButtonOn = false;
        CameraManager.NoiseEffectOn(5);
        await Seconds(3);
        LobbyUI.FadeInOutPanel.FadeOut(Color.White, null, WakeTime);
        // Real time, like the fade: at a higher game speed the field would be cleared while still visible.
        await Wait.RealSeconds(WakeTime, FlowToken);
        CameraManager.NoiseEffectOff();
        SoundManager.PlayBGM(BGM.bgm_scenario);
        // By now the screen has faded to white, so the enemies vanish unseen. PlayShort01 later
        // fades in from the same white.
        ClearEnemy();
        await Seconds(1);
        // This fight is never awaited with WaitForFight, so the script clears the flag itself.
        isPendingForBattle = false;
        EndBattle();
    }

    /// <summary>Arger and his crew, against the player's own equipment.</summary>
    async GameTask PlayBattle04()
    {
        // Needs the boss that SpawnArgerAndCrew stores. The cut scene of the step before runs that
        // method as its prepare action.
        IsSkipButtonOn = false;
        Follower.SetTarget(hero.trUnit);
        ActiveEventHero(0, 0, 0);
        InGameUI.BossBar?.Object.SetActive(true);
        InGameUI.BossBar?.Init(boss);
        ActorReference.DisableReferencesAll();
        StartScriptedFight();
        await WaitForFight();
        // Sets the state directly instead of calling EndBattle, so the wave number is not raised
        // after this fight.
        SetState(eBattleState.READY);
        DismissHero();
        IsSkipButtonOn = true;
    }

    void EndBattle()
    {
        SetState(eBattleState.READY);
        StageData!.AddWave();
    }

    void SpawnEnemy(float delay)
    {
        // Any other wave gives an empty array and spawns nothing. The rings are centred on where
        // the hero stands at the moment of the call: an offset of 5 on X becomes 3 at scale .6.
        Vector3[] positions = StageData!.Wave switch
        {
            1 => [.. Ring(.8f)],
            2 => [.. Ring(.9f), .. Ring(.6f)],
            CrewWave => CrewPositions,
            _ => [],
        };
        if (positions.Length > 0) SpawnEventEnemy(positions, delay);

        static IEnumerable<Vector3> Ring(float scale) =>
            UnitSpawner.ARR_SPAWN_POSS_X.Zip(UnitSpawner.ARR_SPAWN_POSS_Z, (x, z) => hero.Position + new Vector3(x, 0, z) * scale);
    }

    async GameTask SpawnBossDarkMage()
    {
        boss = SpawnWaveBoss(controlsBattle: false);
        boss.isNoCC = true;
        // Without walls the hero drifts off the field in the earlier fights. Reset the position while the camera is on the mage.
        await Wait.RealSeconds(2, FlowToken);
        hero.trUnit.WorldPosition = Vector3.Zero;
        await Wait.Until(() => !boss.BossSequencePending, FlowToken);
    }

    void SpawnArgerAndCrew()
    {
        // The order matters: SpawnEnemy finds CrewPositions only under CrewWave, so the crew must
        // be spawned before the number moves on to ArgerWave for the boss.
        StageData!.SetWave(CrewWave);
        SpawnEnemy(0);
        StageData.SetWave(ArgerWave);
        boss = SpawnWaveBoss(controlsBattle: false);
        boss.Object.WorldPosition = ArgerPosition;
    }

    static void FillGuardianGauge() => InGameManager.AddGuardianGauge(SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT));

    static void HeroSays(int line, float seconds, SFX voice = SFX.None)
    {
        AutoSpeechSystem.CreateDialogue(Line(line), seconds, eSpeechBubbleOrderLevel.THREE, true, eSpeechBubbleType.NORMAL);
        if (voice != SFX.None) SoundManager.PlaySFX(voice);
    }

    void MageSays(int line)
    {
        boss.CreateDialogue(Line(line), eSpeechBubbleSpeakerType.EVIL, 2);
        SoundManager.PlaySFX(SFX.vox_darkmage_03);
    }

    /// <summary>
    /// Line(16) looks up the text with the key "Prologue_Dialogue_16".
    /// </summary>
    static string Line(int number) => (LinePrefix + number).Localize();
}
