using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>An equipped pet in battle. It floats around the hero and uses its skill whenever that is ready.</summary>
public sealed class PetBase : Component
{
    const string SwayTween = "PetInitRotScale", DriftTween = "PetMove", Idle = "Idle", Leap = "Attack";

    /// <summary>Nearer to the middle of his picture it would cover the hero, in world units.</summary>
    const float Distance = 1.7f;

    const float HeroMiddle = 1.2f, GlideRate = 5;

    readonly Restartable casts = new();
    UnitBase _unit = null!;
    SkillBase? _skill;
    Vector3? look;
    Action? drift;

    public ItemDataPet BindedItem { get; private set; } = null!;

    // Set by the template.
    public SceneObject trPet { get; set; } = null!;
    public Figure figurePet { get; set; } = null!;

    public void Init(UnitBase unit, ItemDataPet bindedItem)
    {
        _unit = unit;
        BindedItem = bindedItem;
        figurePet.Play(Idle, loop: true);
        InitRotScale();
        Move();
        InitSkill();
    }

    /// <summary>Starts the looping sway.</summary>
    public void InitRotScale()
    {
        var id = new TweenId(SwayTween, Object.Id);
        Tweens.Number(Object, 0, -15, 1.5f, static (pet, angle) => pet.Angles = new Vector3(0, 0, angle)).Loops(-1, thereAndBack: true).Replaces(id);
    }

    /// <summary>Moves to a random point near the hero, and repeats.</summary>
    public void Move()
    {
        var goal = new Vector3(Dice.Looks.Next(-2f, 2f), Dice.Looks.Next(.5f, 1.2f), Dice.Looks.Next(-2f, 2f));
        Tweens.Vector(Object, Object.Position, goal, Vector3.Distance(Object.Position, goal), static (pet, place) => pet.Position = place)
            .Replaces(new TweenId(DriftTween, Object.Id)).OnDone(drift ??= Move);
    }

    public void InitSkill()
    {
        SkillPool.ReturnAll(Object);
        _skill = null;
        if (BindedItem.Skill is not { } level || SpecCall.GetSkill(BindedItem.SpecPet.skill_id) is not { } spec) return;
        _skill = SkillPool.Take(spec, Object);
        _skill.Init(_unit, eSkillSlotType.ACTIVE_1, spec, level);
        _skill.SetForceLock(StagePenaltySystem.HasKey(eStagePenalty.NOT_AVAILABLE_PET_SKILL));
        _ = CheckSkill();
    }

    public async GameTask CheckSkill()
    {
        // Goes on while the pet is hidden, until it is cleared.
        var run = casts.Begin();
        for (float pause = Dice.Rules.Next(.3f, 1f); await run.Seconds(pause); pause = Dice.Rules.Next(.1f, .3f))
            Guard.Run(static own => own.TrySkill(), this);
    }

    public void Clear()
    {
        casts.End();
        Tweens.Kill(new TweenId(SwayTween, Object.Id));
        Tweens.Kill(new TweenId(DriftTween, Object.Id));
        SkillPool.ReturnAll(Object);
        _skill = null;
    }

    /// <summary>Faces the same way as the hero, and is drawn beside him.</summary>
    protected override void LateUpdate()
    {
        if (_unit?.Anim is not { } anim) return;
        trPet.Scale = new Vector3(anim.Flip ? -1 : 1, 1, 1);
        look ??= trPet.Position;
        trPet.Position = Vector3.Lerp(trPet.Position, look.Value + FromHero(), MathF.Min(GlideRate * Time.Delta, 1));
    }

    /// <summary>The way out of the hero's picture, along the ground.</summary>
    Vector3 FromHero()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(CameraManager.RotationX));
        var place = Object.Position;
        var seen = new Vector2(place.X, (place.Y + look!.Value.Y - HeroMiddle) * cos + place.Z * sin);
        float distance = seen.Length();
        if (distance is 0 or >= Distance) return Vector3.Zero;
        var way = seen * (Distance / distance - 1);
        return new Vector3(way.X, 0, way.Y / sin);
    }

    void TrySkill()
    {
        if (!Object.IsActive || _skill is null || InGameManager.Battle is not { State: eBattleState.BATTLE } || !_skill.CanSkillUse()) return;

        _ = _skill.Play();
        figurePet.Play(Leap);
        figurePet.Puppet.Queue(Idle, loop: true);
    }
}
