/*
 * Runs the monster-card dungeon from the first walk-in through its later waves. Init loads the
 * data and the redraw budgets, then starts MoveStageIn without awaiting it; GoToNextWave handles
 * the following waves and holds everything until the card popup is done. Both paths spawn through
 * SpawnWave, whose boss count later picks the boss's line and tone.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The monster-card dungeon: ordinary and boss waves, with a choice of one buff before each new wave.</summary>
[BattleMode(eBattleMode.MONSTER_CARD)]
public sealed class MonsterCardBattleController : WaveDungeonController
{
    public const float HERO_INTIAL_STAGE_IN_MOVE_X = 50, HERO_STAGE_IN_MOVE_X = 25;
    const string NoLine = "NONE";
    const float ArrivalX = -4, StopShort = 7, SpawnDelay = .05f, SpeechSeconds = 2;
    const int DialogueSets = 3, LastFriendlyBoss = 3, LastSpeakingBoss = 5;

    /// <summary>
    /// The dialogue set is drawn in Init and goes into each line's key, so one attempt keeps to one
    /// set.
    /// </summary>
    int _dialogueType, _bossCount;

    public override bool HasStick => false;
    public override bool HasBossBar => true;
    public override bool HasGuardian => true;
    public override bool ForcesAuto => true;
    public override bool HasSkillCalls => false;

    /// <summary>Redraws by advert left in this attempt.</summary>
    public int TotalBuffAdCount { get; private set; }

    /// <summary>Redraws by advert left in the current choice.</summary>
    public int CurWaveBuffAdCount { get; private set; }

    public override void Init()
    {
        Load(new MonsterCardBattleData());
        TotalBuffAdCount = SpecCall.Option(eOption.DUNGEON_MONSTER_CARD_TOTAL_BUFF_AD_COUNT);
        CurWaveBuffAdCount = SpecCall.Option(eOption.DUNGEON_MONSTER_CARD_WAVE_BUFF_AD_COUNT);
        _dialogueType = 1 + Dice.Looks.Next(DialogueSets);
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    /// <summary>
    /// The choice popup is hidden first, because the battle can be torn down while the player is
    /// still choosing.
    /// </summary>
    public override void Clear()
    {
        PopupManager.Hide(ePopupType.DUNGEON_MONSTER_CARD_SELECT_CARD);
        base.Clear();
    }

    /// <summary>
    /// One redraw costs both budgets one. Neither falls below zero, so a surplus call changes
    /// nothing.
    /// </summary>
    public void SpendBuffAd()
    {
        TotalBuffAdCount = Math.Max(0, TotalBuffAdCount - 1);
        CurWaveBuffAdCount = Math.Max(0, CurWaveBuffAdCount - 1);
    }

    protected override async GameTask GoToNextWave(CancellationToken token)
    {
        // The new choice gets the per-wave allowance, capped by what the attempt has left: with an
        // allowance of 3 and a total of 1, it gets 1.
        CurWaveBuffAdCount = Math.Min(TotalBuffAdCount, SpecCall.Option(eOption.DUNGEON_MONSTER_CARD_WAVE_BUFF_AD_COUNT));
        PauseFight();
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        // Like the timer, the cool-downs stand still while the player chooses.
        TimeManager.SetStageSelectTimeScale(0);
        PopupManager.Show(ePopupType.DUNGEON_MONSTER_CARD_SELECT_CARD);
        await Wait.Until(static () => PopupMonsterCardDungeonCardSelect.IsDone, token);
        TimeManager.SetStageSelectTimeScale(1);

        // The wave goes up before the walk, because StageMoveDialogue builds its key from the new
        // number.
        Dungeon.AddWave();
        float goalX = hero.Position.X + HERO_STAGE_IN_MOVE_X;
        CurBG!.SetColliderActive(false);
        hero.Heal(hero.StatModule.Parameter.MaxHp);
        await Wait.Seconds(.1, token);

        StageMoveDialogue();
        hero.CurPlayingSkill?.Clear();
        StartWalk(hero);
        CameraManager.SetSmooth(eCameraSmooth.HARD);
        InGameManager.SetBattleRootPos(goalX, 0, 0);
        SpawnWave();
        // The walk ends 7 units short of the goal: from x 10 the goal is 35, and the wait is over
        // once the hero is past 28.
        await Wait.Until(() => hero.Position.X > goalX - StopShort, token);

        EndWalkIn();
        CurBG.SetColliderActive(true);
        CurBG.StartTileMapRolling();
        hero.SetCollider(true);
        await Wait.Seconds(.1, token);

        BossDialogue();
        Dungeon.SetTimeoutData(eTimeCheckType.SCALED);
        StartFight();
    }

    /// <summary>
    /// The first wave has no card choice, so it spawns while the hero is still walking in. The
    /// fight opens .3 seconds after he has passed x -4.
    /// </summary>
    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        StartWalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X);
        CurBG!.SetColliderActive(false);
        SpawnWave();

        await Wait.Until(static () => hero.Position.X > ArrivalX, token);
        CurBG.SetColliderActive(true);
        EndWalkIn();

        await Wait.Seconds(.3, token);
        StartFight();
    }

    /// <summary>
    /// The count rises at the spawn, so BossDialogue, which runs after the walk, finds the number
    /// of the boss now on the field.
    /// </summary>
    void SpawnWave()
    {
        TryEnemySpawn(SpawnDelay);
        if (IsBossMode) _bossCount++;
    }

    void StageMoveDialogue()
    {
        if (Dungeon.Wave is 2 or 5 or 7 or 10 && Line($"{Dungeon.Wave}_Move") is { } line)
            AutoSpeechSystem.CreateDialogue(line, SpeechSeconds, eSpeechBubbleOrderLevel.TWO, true, eSpeechBubbleType.NORMAL);
    }

    /// <summary>
    /// Bosses 1 to 3 speak in a normal bubble, 4 and 5 in an evil one, and later ones stay silent.
    /// Without a living boss or a text, nothing is shown.
    /// </summary>
    void BossDialogue()
    {
        if (AliveBoss is { } boss && _bossCount <= LastSpeakingBoss && Line($"Boss_{_bossCount}") is { } line)
            boss.CreateDialogue(line, _bossCount <= LastFriendlyBoss ? eSpeechBubbleSpeakerType.NORMAL : eSpeechBubbleSpeakerType.EVIL, SpeechSeconds);
    }

    /// <summary>
    /// Set 2 and moment "5_Move" give the key MonsterCardDungeon_Type_2_Wave_5_Move. A text of
    /// "NONE" marks a moment without words and becomes null, which the callers skip.
    /// </summary>
    string? Line(string moment) => $"MonsterCardDungeon_Type_{_dialogueType}_Wave_{moment}".Localize() is not NoLine and var line ? line : null;
}
