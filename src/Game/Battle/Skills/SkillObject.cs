namespace Thornvale.Game.Battle.Skills;

/// <summary>Leads an effect that a skill has put into the field, and that strikes for it, also when the skill has long ended.</summary>
public abstract class SkillObject : Component
{
    const string TWEEN_ID = "SkillObject_Tween";

    protected SkillBase _skill { get; private set; } = null!;

    /// <summary>Its tweens end with it.</summary>
    protected TweenId TweenId => new(TWEEN_ID, Id);

    protected Vector3 Position
    {
        get => Object.WorldPosition;
        set => Object.WorldPosition = value;
    }

    public void Play(SkillBase skill)
    {
        _skill = skill;
        _ = Run(new Lifetime(Object));
    }

    protected abstract GameTask Run(Lifetime life);

    protected override void Disabled() => Tweens.Kill(TweenId);

    /// <summary>The skill's area, here.</summary>
    protected void Strike() => _skill.MakeAttackArea(Position);

    protected async GameTask DespawnAfter(Lifetime life, float seconds)
    {
        if (await life.Pass(seconds)) FXManager.Despawn(Object);
    }
}
