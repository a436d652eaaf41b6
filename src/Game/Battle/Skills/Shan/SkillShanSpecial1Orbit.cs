using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>A light on a spiral about the hero, which first tightens and speeds up, then widens and slows down.</summary>
public sealed class SkillShanSpecial1Orbit : SkillObject
{
    const float Radius = 5, EntryWay = 25, EntryTime = 1;

    /// <summary>Degrees a second, and by how much that changes in each frame.</summary>
    const float Speed = 200, SpeedStep = 4;

    // What the template sets.
    public SceneObject trRoot = null!;
    public SceneObject? goFx1, goFx2;

    float _angle, time, curRadius, curSpeed;

    /// <param name="offsetRotation">Its place in the ring, in degrees.</param>
    /// <param name="isEven">Neighbours look different and come in from different sides.</param>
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
        while (await life.Pass(SkillShanSpecial11.ATTACK_INTERVAL));
    }

    protected override void LateUpdate()
    {
        // While time stands still it would go on gathering speed.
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
