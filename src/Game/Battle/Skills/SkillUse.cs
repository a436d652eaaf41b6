namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// One use of a skill. What a skill does later, it does only while this use is still the newest: take it after the base steps of
/// <see cref="SkillBase.Play"/>, and stop where a wait gives false.
/// </summary>
public readonly struct SkillUse(SkillBase skill, int number)
{
    /// <summary>The skill was played anew, or cleared.</summary>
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
