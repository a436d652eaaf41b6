/*
 * Run throws the outer ring one flask at a time in shuffled order, makes the single attack area,
 * and then throws the inner ring at once. Each flask is an effect whose SkillCrossBowSpecial21Bomb
 * component flies it along an arc and then swaps flask for smoke. The skill keeps a handle to each
 * flask, and Clear despawns them when BombTime has passed.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.CrossBow;

/// <summary>Throws two rings of flasks. They are only visual; the damage is one large area around the hero.</summary>
public sealed class SkillCrossBowSpecial21() : WeaponSkill(SkillFamily.Special)
{
    public const float THROWING_HEIGHT = 6, THROWING_DISTANCE = 9, THROWING_INTERVAL = .05f;
    public const int INSIDE_COUNT = 4, OUTSIDE_COUNT = 8;

    const string Call = "Skill_Dialogue_CrossBow_Special_2";
    const float BombTime = 15, InsideTurn = 45;

    readonly List<FXHandle> _bombList = [];
    /// <summary>
    /// Reordered in place and kept between uses. Entries are only swapped, so it holds each number
    /// from 0 to 7 once.
    /// </summary>
    readonly List<int> shuffleList = [.. Enumerable.Range(0, OUTSIDE_COUNT)];

    public override void Clear()
    {
        foreach (var bomb in _bombList) bomb.Despawn();
        _bombList.Clear();
        base.Clear();
    }

    protected override async GameTask Run(Lifetime use)
    {
        Announce(Call);
        Hold();
        Perform(eAnimKey.Idle, isLoop: true);
        // Not awaited, so it runs beside the throws: .05 * 9 = .45 seconds.
        _ = ReleaseAfter(use, THROWING_INTERVAL * (OUTSIDE_COUNT + 1));
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true);
        // Drops the handles of flasks that are no longer active, so the list does not grow from
        // use to use.
        _bombList.RemoveAll(static bomb => bomb.Fx is not { IsActive: true });
        for (int i = 0; i < OUTSIDE_COUNT; i++)
        {
            // Draws from the entries not thrown yet, so no angle comes twice; entry 3, for
            // example, gives 45 * 3 = 135 degrees.
            int other = Dice.Looks.Next(i, OUTSIDE_COUNT);
            (shuffleList[i], shuffleList[other]) = (shuffleList[other], shuffleList[i]);
            Throw(360 / OUTSIDE_COUNT * shuffleList[i], isOutSide: true);
            if (!await use.Seconds(THROWING_INTERVAL)) return;
        }
        MakeAttackArea(Object.WorldPosition);
        // The angles are 45, 135, 225 and 315 degrees.
        for (int i = 0; i < INSIDE_COUNT; i++) Throw(360 / INSIDE_COUNT * i + InsideTurn, isOutSide: false);
        if (await use.Seconds(BombTime)) Clear();
    }

    void Throw(float angle, bool isOutSide)
    {
        var bomb = SkillFx.Show(ePoolFXType.FX_CrossBow_Special_2_Bomb, unit.Position, BombTime);
        bomb.Get<SkillCrossBowSpecial21Bomb>()!.Play(this, angle, isOutSide);
        _ = bomb.StopAfter(abilityDuration);
        _bombList.Add(new FXHandle(bomb));
    }
}

/// <summary>One thrown flask: it flies in an arc and then shows smoke.</summary>
public sealed class SkillCrossBowSpecial21Bomb : SkillObject
{
    const float FlightTime = .6f, MaxStrengthening = 2;

    // Set by the template.
    public Effect fxPortion = null!, fxSmoke = null!;

    Vector3 start, goal;
    float height;

    public void Play(SkillBase skill, float angle, bool isOutSide)
    {
        // One draw adds to both reach and height: an inner flask lands 4.5 to 6.5 units away, an
        // outer one 9 to 11.
        float stronger = Dice.Looks.Next(0, MaxStrengthening);
        start = Position;
        goal = start + Ground.Turned(Vector3.UnitZ, angle) * (stronger + SkillCrossBowSpecial21.THROWING_DISTANCE * (isOutSide ? 1 : .5f));
        height = stronger + SkillCrossBowSpecial21.THROWING_HEIGHT;
        Play(skill);
    }

    protected override async GameTask Run(Lifetime life)
    {
        fxSmoke.Stop();
        fxPortion.Play();
        Tweens.Number(this, 0, 1, FlightTime, static (own, share) => own.Fly(share)).Ease(Ease.Linear).Id(TweenId);
        if (!await life.Seconds(FlightTime)) return;
        fxPortion.Stop();
        fxSmoke.Play();
    }

    /// <summary>
    /// The added height is zero at both ends, three quarters of the full height at share .25 and
    /// all of it at .5.
    /// </summary>
    void Fly(float share) => Position = Vector3.Lerp(start, goal, share) + Vector3.UnitY * (4 * height * share * (1 - share));
}
