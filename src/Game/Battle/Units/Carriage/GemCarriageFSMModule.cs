using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Moves the carriage during a stage walk; the farther it is behind the hero, the faster it goes.</summary>
public sealed class GemCarriageFSMModule : UnitFSMModule
{
    const string Rolling = "Gem_Carriage";

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        unit.SetCollider(true);
    }

    public override float GetDefaultMoveSpeed() => (SpecCall.Option(eOption.HERO_DEFAULT_MOVE_SPEED) + 1) * .0001f;

    protected override void UpdateIdleState()
    {
        if (StateLocked) return;
        unit.Anim?.SetFlip(false);
        unit.SetCurPlayingSkill(null);
        SoundManager.StopSFX(Rolling);
    }

    /// <summary>The sound loops until the carriage stands.</summary>
    protected override void EnterStageMoveState() => SoundManager.PlaySFX(Rolling);

    protected override void UpdateStageMoveState()
    {
        unit.Anim?.SetFlip(false);
        float pace = MathF.Max(.5f, (InGameManager.Hero!.Position.X - unit.Position.X) * .15f + 2.5f);
        unit.Object.CustomMove(Vector3.UnitX * (GetDefaultMoveSpeed() * pace));
    }
}
