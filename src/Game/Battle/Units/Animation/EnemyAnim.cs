using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Units;

/// <summary>The view of an enemy or a boss.</summary>
public sealed class EnemyAnim : UnitAnim
{
    /// <summary>The minimum time between flinches, in seconds, so that rapid hits do not hide the walk animation.</summary>
    const float FlinchPause = .8f;

    double nextFlinch;
    bool isFlinching;

    /// <summary>Scales the animation by the unit's attack speed.</summary>
    public override void PlayAttack(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0) =>
        _ = PlayAnimInterval(keyName, isLoop, _unit!.StatModule.GetAttackSpeed() * mult, interval, intervalCount);

    public override void PlaySkill(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0) =>
        _ = PlayAnimInterval(keyName, isLoop, mult, interval, intervalCount);

    public override void PlayDash(string keyName, bool isLoop, double mult) => _ = PlayAnimInterval(keyName, isLoop, mult, -1, 0);

    public override void OnEvent(string keyName) => LeadSkill(keyName);

    public override void OnCompleteEvent()
    {
        var state = _unit?.fsmModule?.State;
        if (state is eUnitState.ATTACK or eUnitState.SKILL) EndSkill();
        else if (isFlinching && state == eUnitState.MOVE) GoOn();
        isFlinching = false;
    }

    void GoOn()
    {
        if (_unit!.fsmModule is EnemyFSMModule { IsWaiting: true }) PlayIdle();
        else PlayMove();
    }

    /// <summary>Only ordinary enemies flinch, and only while moving.</summary>
    private protected override void Flinch()
    {
        if (_unit is not { UnitType: eUnitType.ENEMY, fsmModule.State: eUnitState.MOVE } || Time.Total < nextFlinch) return;
        nextFlinch = Time.Total + FlinchPause;
        isFlinching = true;
        PlayerCustomAnim(nameof(eAnimKey.Hurt), false, BattleFeelEffect.HitStop ? 0 : 1);
    }
}
