/*
 * Drives one hammer from entry to despawn in a single task, Run. For ten seconds, each finished
 * flight tween starts the next sweep and a slam, while every frame checks for enemies touched on
 * the way. Two last flights then take it past the hero and off to the side. The hits go through
 * the owning skill's MakeAttackArea, and TweenId ties the flights to the loop that waits for them.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Hammer;

/// <summary>
/// A spinning hammer that sweeps back and forth across the hero. It hits the enemies it passes and slams the ground at each turn.
/// </summary>
public sealed class SkillHammerSecial11Object : SkillObject
{
    const float Duration = 10, SweepTime = .5f, Askew = 80, SlamRadius = 4, ContactRadius = 2.5f;

    /// <summary>The off-screen offset at which the hammer enters and leaves.</summary>
    const float OffStage = 15, OffStageDepth = 5;

    /// <summary>Degrees per frame.</summary>
    const float Spin = 25;

    const int MaxHits = 100;

    /// <summary>
    /// Units touched during the current sweep. BeginSweep empties it, so each sweep can touch a
    /// unit once.
    /// </summary>
    readonly List<UnitBase> listAttackedUnit = [];

    // Set by the template.
    public SceneObject? rotRoot;

    /// <summary>
    /// Read anew at each use, so that the sweeps follow a hero who moves.
    /// </summary>
    Vector3 HeroPosition => _skill.Unit.Position;

    protected override async GameTask Run(Lifetime life)
    {
        Position = HeroPosition + ToTheSide(Dice.Rules.Next(2) == 1);
        double end = Time.Total + Duration;
        var direction = BeginSweep();
        while (Time.Total < end)
        {
            if (!Tweens.IsPlaying(TweenId))
            {
                direction = BeginSweep();
                Slam();
            }
            // Slam does not fill listAttackedUnit, so a unit close to the turning point can take
            // the slam and a contact hit in the same frame.
            HitThosePassed();
            if (!await life.EndOfFrame()) return;
        }
        FlyTo(HeroPosition + direction * Dice.Rules.Next(16f, 20f));
        if (!await life.Seconds(SweepTime)) return;
        // Leaves on the side of the hero where it already is, so it doesn't cross him again.
        FlyTo(Position + ToTheSide(Position.X >= HeroPosition.X));
        await DespawnAfter(life, SweepTime);
    }

    protected override void Update()
    {
        // Normalizing keeps rounding errors from building up over many small turns.
        if (rotRoot is not null) rotRoot.Rotation = Quaternion.Normalize(rotRoot.Rotation * Turn.FromAngles(0, Spin, 0));
    }

    static Vector3 ToTheSide(bool isRight) => new(isRight ? OffStage : -OffStage, 0, Dice.Rules.Next(-OffStageDepth, OffStageDepth));

    Vector3 BeginSweep()
    {
        // The turn stays below 90 degrees, so the goal lies beyond the hero as seen from the
        // hammer. From 9 units to his left, an unturned sweep ends 8 to 10 units to his right.
        var direction = Ground.Turned(Ground.Direction(Position, HeroPosition), Dice.Rules.Next(-Askew, Askew));
        FlyTo(HeroPosition + direction * Dice.Rules.Next(8f, 10f));
        listAttackedUnit.Clear();
        return direction;
    }

    void FlyTo(Vector3 goal)
    {
        // Every flight takes SweepTime, so a longer one is faster. Sharing one id lets a new
        // flight replace the old one.
        Tweens.Vector(Object, Position, goal, SweepTime, static (hammer, place) => hammer.WorldPosition = place).Ease(Ease.Linear).Replaces(TweenId);
    }

    void Slam()
    {
        using var targets = Within(SlamRadius);
        foreach (var target in targets) _skill.MakeAttackArea(target.Position);
        SkillFx.Show(ePoolFXType.FX_Hammer_Special_1_HammerField, Position);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true);
    }

    void HitThosePassed()
    {
        using var targets = Within(ContactRadius);
        foreach (var target in targets)
        {
            if (listAttackedUnit.Contains(target)) continue;
            listAttackedUnit.Add(target);
            _skill.MakeAttackArea(target.Position);
            SkillFx.Show(ePoolFXType.FX_Costume01_Hammer_SwingHit, target.Position, 1);
            CameraManager.VibrateCamera(eCameraVibrate.VERY_WEAK);
        }
    }

    /// <summary>
    /// Searches around the hammer, not the hero. The caller must dispose the pooled list.
    /// </summary>
    PooledList<UnitBase> Within(float radius) =>
        BattleUnitFinder.FindNearTargetListInRange(_skill.Unit, Position, MaxHits, radius, eFindType.NEAR, false);
}
