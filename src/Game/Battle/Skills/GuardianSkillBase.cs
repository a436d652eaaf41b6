namespace Thornvale.Game.Battle.Skills;

/// <summary>The skill for which a guardian comes to the field. None comes yet.</summary>
public abstract class GuardianSkillBase : SkillBase
{
    protected GuardianSkillBase() => IsWaitUntilAnimEnd = false;

    /// <summary>The guardian's own record; whoever makes the skill sets it.</summary>
    public GuardianData? bindedData { get; set; }

    /// <summary>How far its visit has got, from 0 to 10.</summary>
    public int Phase { get; protected set; }

    /// <summary>The fight is over: it leaves at once, without its blow.</summary>
    public virtual void ForceStop() { }
}
