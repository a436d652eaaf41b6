using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>An orbit on a spiral around the hero, which first tightens and speeds up, then widens and slows down.</summary>
public sealed class SkillShanSpecial1Orbit : SkillObject
{
    const float Radius = 5, EntryWay = 25, EntryTime = 1;

    /// <summary>The angular speed in degrees per second, and its change per frame.</summary>
    const float Speed = 200, SpeedStep = 4;

    // Set by the template.
    public SceneObject trRoot = null!;
    public SceneObject? goFx1, goFx2;

    float _angle, time, curRadius, curSpeed;

    /// <param name="offsetRotation">The starting angle in degrees.</param>
    /// <param name="isEven">Selects the look and the side from which the orbit slides in.</param>
    public void Play(SkillBase skill, float offsetRotation, bool isEven)
    {
        (_angle, time, curRadius, curSpeed) = (offsetRotation, 0, 2 * Radius, Speed);
        goFx1?.SetActive(isEven);
        goFx2?.SetActive(!isEven);
        trRoot.Position = new Vector3(isEven ? EntryWay : -EntryWay, 0, 0);
        Tweens.Vector(trRoot, trRoot.Position, Vector3.Zero, EntryTime, static (root, place) => root.Position = place).Ease(Ease.OutCubic)
            .Id(TweenId);
        Play(skill);
    }

    protected override async GameTask Run(Lifetime life)
    {
        TakePlace();
        do _skill.MakeAttackArea(trRoot.WorldPosition);
        while (await life.Seconds(SkillShanSpecial11.ATTACK_INTERVAL));
    }

    protected override void LateUpdate()
    {
        // The speed changes per frame, so it would keep growing while the game is paused.
        if (Time.Delta <= 0) return;
        time += Time.Delta;
        bool isTightening = time < SkillShanSpecial11.ORBIT_DURATION / 2;
        curRadius += Radius * Time.Delta / (isTightening ? -2 : 3);
        curSpeed += isTightening ? SpeedStep : -SpeedStep;
        _angle -= curSpeed * Time.Delta;
        TakePlace();
    }

    void TakePlace() => Position = _skill.Unit.Position + Ground.Turned(new Vector3(curRadius, 1, 0), _angle);
}
