namespace Thornvale.Game.Net;

/// <summary>Which tree a reset clears.</summary>
public enum eResetStatus
{
    Trait = 1,
    Mastery = 2,
}
