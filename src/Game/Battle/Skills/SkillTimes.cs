namespace Thornvale.Game.Battle.Skills;

/// <summary>Seconds of special skills that their descriptions tell too.</summary>
public static class SkillTimes
{
    public const float SpearSpecial2 = 8, SpearSpecial2Attack = .5f;
    public const float ShanSpecial1Orbit = 5, ShanSpecial1Attack = .2f;
}
