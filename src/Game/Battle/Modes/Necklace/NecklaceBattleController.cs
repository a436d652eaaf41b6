/*
 * Runs the necklace dungeon, a fight on three decks with a fall between them. Init starts
 * MoveStageIn, where the hero's model drops onto the first deck. For a further wave GoToNextWave
 * pauses the fight, lets FloorDown play the collapse and the fall, and only then adds the wave and
 * spawns its enemies. In a fall the hero stays put while Fall raises the scenery and RaiseShip
 * exchanges the background, with shownDeck telling which deck is visible. The tweens started here
 * share the Motion id, by which Clear stops them.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The necklace dungeon: the hero breaks through the decks of a ship, one wave on each, with the boss on the last.</summary>
[BattleMode(eBattleMode.NECKLACE)]
public sealed class NecklaceBattleController : WaveDungeonController
{
    public const float FLOOR_2_POS_Y = -30.5f, FLOOR_3_POS_Y = -61;
    /// <summary>
    /// The distance between two decks: -30.5 - (-61) = 30.5.
    /// </summary>
    const float DeckHeight = FLOOR_2_POS_Y - FLOOR_3_POS_Y, HERO_FIRST_POS_Y_PRE = 40, HERO_FIRST_POS_Y = 20;
    const float CameraTilt = 30, FallStart = 1.6f, FallSeconds = .6f, EffectSeconds = 3, SpeechSeconds = 2, TreasureSide = 5;
    const string FLOOR_BREAK_TWEEN_ID = "FloorBreak", HeroLines = "R_NecklaceDungeon_Hero_Dialogue_";
    const int BossDeck = 3;

    /// <summary>From this height on the deck that was left is above the camera, and the next one takes its place.</summary>
    const float DeckSwapHeight = 9;

    /// <summary>The places of the decks below the stage's own, by suffix.</summary>
    static readonly string[] LowerDecks = ["_Guns", "_Hold"];

    SceneObject? trTreasureBox;
    /// <summary>
    /// The deck whose background is visible. It changes in the middle of a fall, before
    /// Dungeon.Wave does.
    /// </summary>
    int shownDeck = 1;

    public override bool HasBossBar => true;

    /// <summary>True while the floor breaks and the hero falls.</summary>
    public bool IsDowning { get; private set; }

    /// <summary>
    /// Combines the name with this battle's Id, so that killing the id stops this battle's tweens
    /// together.
    /// </summary>
    TweenId Motion => new(FLOOR_BREAK_TWEEN_ID, Id);

    static SceneObject HeroModel => hero.Anim!.Object;

    public override void Init()
    {
        Load(new NecklaceBattleData());
        base.Init();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
        CameraManager.ChangeMainCamRotationX(CameraTilt);
    }

    public override void Clear()
    {
        // The tweens have to stop before the positions are reset, or they would move the model and
        // the background again.
        Tweens.Kill(Motion);
        HeroModel.Position = HeroModel.Angles = Vector3.Zero;
        CurBG?.Object.Position = Vector3.Zero;
        base.Clear();
        // The box may already be inactive; it is despawned only while it is still shown.
        if (trTreasureBox is { IsActive: true }) FXManager.Despawn(trTreasureBox);
        trTreasureBox = null;
    }

    protected override async GameTask GoToNextWave(CancellationToken token)
    {
        PauseFight();
        hero.CurPlayingSkill?.Clear();
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        // The wave is raised after the fall, so the coming deck is passed as Wave + 1. Spawning
        // and the speech key below need the new number and therefore follow AddWave.
        await FloorDown(Dungeon.Wave + 1, token);

        Dungeon.AddWave();
        TryEnemySpawn(0);
        Boss.EmoteUnit();
        await Wait.Seconds(1, token);

        Say($"{HeroLines}Deck{Dungeon.Wave}_");
        if (Dungeon.Wave == BossDeck) Tweens.Call(SpeechSeconds, CaptainAnswers).Id(Motion);
        StartFight();
    }

    /// <summary>After the hero's line: the two stand so close that their bubbles would cover each other.</summary>
    static void CaptainAnswers() =>
        AliveBoss?.CreateDialogue(SpecCall.GetRandomLocalize("R_NecklaceDungeon_ARGER_Dialogue_Deck3_"), eSpeechBubbleSpeakerType.EVIL, SpeechSeconds);

    protected override async GameTask PlayVictory(CancellationToken token)
    {
        await Wait.Seconds(.5, token);
        // The hero walks to the side on which it stands, clear of the box in the middle: from x =
        // -2 to -5, and from 0 or 2 to 5.
        float side = hero.Position.X < 0 ? -1 : 1;
        var goal = new Vector3(side * TreasureSide, 0, 0);
        hero.Anim!.PlayMove();
        hero.Anim.SetFlip(goal.X < hero.Position.X);
        Tweens.Vector(hero.Object, hero.Position, goal, 1, static (body, place) => body.WorldPosition = place).Ease(Ease.Linear).Id(Motion);
        trTreasureBox = SkillFx.Show(ePoolFXType.Object_Treasure_Box, Vector3.Zero, -1);
        CameraManager.Follower.SetOffset(new Vector3(-3 * side, 5, -5));

        await Wait.Seconds(.2, token);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        SoundManager.PlaySFX(SFX.sfx_common_drop_heavy_2);
        await Wait.Seconds(.5, token);
        Say($"{HeroLines}Clear_");
        await Wait.Seconds(.5, token);
        hero.Anim.PlayIdle();
        // Turns the hero back towards the box at x = 0.
        hero.Anim.SetFlip(hero.Position.X > 0);
        await Wait.Seconds(.5, token);
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        // The model starts at a height of 20 + 40 = 60, falls to 20 in .6 seconds and to 0 in
        // another .4. The wait of 1.2 seconds thus ends .2 after the landing.
        const float top = HERO_FIRST_POS_Y + HERO_FIRST_POS_Y_PRE;
        PauseFight();
        SetHeight(HeroModel, top);
        TryEnemySpawn(0);
        await Wait.Seconds(.5, token);

        Tweens.Sequence()
            .Append(Tweens.Number(HeroModel, top, HERO_FIRST_POS_Y, .6f, SetHeight).Ease(Ease.InCubic))
            .Append(Tweens.Number(HeroModel, HERO_FIRST_POS_Y, 0, .4f, SetHeight).Ease(Ease.InCubic))
            .Call(Land).Tween.Id(Motion);
        await Wait.Seconds(1.2, token);

        Say($"{HeroLines}Deck1_");
        Boss.EmoteUnit();
        await Wait.Seconds(.5, token);
        StartFight();
    }

    async GameTask FloorDown(int step, CancellationToken token)
    {
        IsDowning = true;
        // Once set, the boss mode stays on; a step to another deck leaves it as it was.
        IsBossMode |= step == BossDeck;
        // Requested at the start of the collapse, well before RaiseShip needs the background in
        // the middle of the fall.
        BGTemplates.Prepare(DeckBelow(step));
        SkillFx.Show(ePoolFXType.FX_PirateCollapse, new Vector3(hero.Position.X, 0, 0), EffectSeconds);

        var sequence = Tweens.Sequence();
        for (int i = 0; i < 6; i++)
        {
            // Six tremors, .3 seconds apart: four weak ones from 0 to .9, a normal one at 1.2 and
            // a strong one at 1.5, just before the floor gives way at 1.6.
            var strength = i < 4 ? eCameraVibrate.WEAK : i == 4 ? eCameraVibrate.NORMAL : eCameraVibrate.STRONG;
            sequence.CallAt(i * .3f, () => CameraManager.VibrateCamera(strength));
        }
        sequence.CallAt(FallStart, () => Fall(step)).Tween.Id(Motion);

        // Waits for the collapse and the fall together, 1.6 + .6 = 2.2 seconds.
        await Wait.Seconds(FallStart + FallSeconds, token);
        IsDowning = false;
    }

    /// <summary>Moves the background and the unparented effects up; the hero does not move.</summary>
    void Fall(int step)
    {
        Tweens.Number(0, DeckHeight, FallSeconds, risen => RaiseShip(step, risen)).Ease(Ease.InCirc).Id(Motion).OnDone(Land);
        // Effects that hang on another object are left out, as are those of the DEEP layer; the
        // rest rise with the ship, so that they seem to stay on the deck that was left.
        foreach (var run in FXManager.GetDic().Values)
            if (run.LayerLevel != eFXLayerLevel.DEEP && run.Fx.Parent == FXManager.PoolTransform)
                Tweens.Number(run.Fx, run.Fx.Position.Y, DeckHeight, FallSeconds, SetHeight).Ease(Ease.InCirc).Id(Motion);
    }

    void RaiseShip(int step, float risen)
    {
        // Runs once in a fall, because shownDeck equals step from then on.
        if (shownDeck != step && risen >= DeckSwapHeight)
        {
            shownDeck = step;
            // The old background goes back to its origin before it is replaced.
            CurBG!.Object.Position = Vector3.Zero;
            SetBackground(DeckBelow(step));
        }
        // The old deck rises from 0. The new one hangs 30.5 lower, so at a rise of 9 it appears at
        // -21.5, and at 30.5 it arrives at exactly 0.
        SetHeight(CurBG!.Object, shownDeck == step ? risen - DeckHeight : risen);
    }

    /// <summary>
    /// Ends both the opening drop and each fall between decks.
    /// </summary>
    void Land()
    {
        BattleFeelEffect.Land(HeroModel, Motion);
        SoundManager.PlaySFX(SFX.sfx_common_explosion_4);
        SpawnGourndFx(2.5f);
    }

    /// <summary>
    /// Step 2 gives the suffix _Guns and step 3 _Hold. Step 1 is the stage's own background and
    /// must not be passed, as its index would be -1.
    /// </summary>
    string DeckBelow(int step) => Dungeon.GetBGResourceName() + LowerDecks[step - 2];

    static void SpawnGourndFx(float size)
    {
        SkillFx.Show(ePoolFXType.FX_Mandrill_NormalAttack_Boom, hero.Position, EffectSeconds).Scale = new Vector3(size);
        SoundManager.PlaySFX(SFX.sfx_common_explosion_2);
    }

    static void SetHeight(SceneObject thing, float y) => thing.Position = thing.Position with { Y = y };
}
