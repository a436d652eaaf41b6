namespace Thornvale.Game.Battle.Skills;

/// <summary>The base of components on effects that attack on a skill's behalf, also after the skill's use has ended.</summary>
public abstract class SkillObject : Component
{
    const string TWEEN_ID = "SkillObject_Tween";

    protected SkillBase _skill { get; private set; } = null!;

    /// <summary>Tweens with this id are killed when the object is disabled.</summary>
    protected TweenId TweenId => new(TWEEN_ID, Id);

    protected Vector3 Position
    {
        get => Object.WorldPosition;
        set => Object.WorldPosition = value;
    }

    public void Play(SkillBase skill)
    {
        _skill = skill;
        _ = Run(Lifetime);
    }

    protected abstract GameTask Run(Lifetime life);

    protected override void Disabled() => Tweens.Kill(TweenId);

    /// <summary>Makes the skill's attack area at this object.</summary>
    protected void Strike() => _skill.MakeAttackArea(Position);

    protected async GameTask DespawnAfter(Lifetime life, float seconds)
    {
        if (await life.Seconds(seconds)) FXManager.Despawn(Object);
    }
}
