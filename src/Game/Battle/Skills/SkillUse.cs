namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// Identifies one use of a skill, so that delayed steps run only while it is the newest. Take it after the base
/// <see cref="SkillBase.Play"/>, and return when a wait yields false.
/// </summary>
public readonly struct SkillUse(SkillBase skill, int number)
{
    /// <summary>The skill has been played again or cleared.</summary>
    public bool IsOver => skill.UseNumber != number;

    /// <returns>False when the use has ended meanwhile.</returns>
    public async GameTask<bool> Pass(double seconds)
    {
        await Wait.Seconds(seconds);
        return !IsOver;
    }

    /// <inheritdoc cref="Pass"/>
    public async GameTask<bool> EndOfFrame()
    {
        await Wait.EndOfFrame();
        return !IsOver;
    }
}
