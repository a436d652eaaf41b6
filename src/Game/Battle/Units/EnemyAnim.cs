/*
 * Plays an enemy's animations through PlayAnimInterval and passes their events on to its skill.
 * Only attacks are scaled by the unit's attack speed; skills and dashes run at the multiplier they
 * are given.
 */
namespace Thornvale.Game.Battle.Units;

/// <summary>The look of an enemy or a boss.</summary>
public sealed class EnemyAnim : UnitAnim
{
    /// <summary>As fast as the unit attacks.</summary>
    public override void PlayAttack(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0) =>
        _ = PlayAnimInterval(keyName, isLoop, _unit!.StatModule.GetAttackSpeed() * mult, interval, intervalCount);

    public override void PlaySkill(string keyName, bool isLoop, double mult, float interval = -1, int intervalCount = 0) =>
        _ = PlayAnimInterval(keyName, isLoop, mult, interval, intervalCount);

    public override void PlayDash(string keyName, bool isLoop, double mult) => _ = PlayAnimInterval(keyName, isLoop, mult, -1, 0);

    public override void OnEvent(string keyName) => LeadSkill(keyName);

    public override void OnCompleteEvent()
    {
        // Other animations complete too, so the state is checked first; without a unit or state
        // machine the test is false.
        if (_unit?.fsmModule?.State is eUnitState.ATTACK or eUnitState.SKILL) EndSkill();
    }
}
