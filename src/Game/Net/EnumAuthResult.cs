namespace Thornvale.Game.Net;

/// <summary>The result of linking a sign-in to the account.</summary>
public enum EnumAuthResult
{
    /// <summary>The same sign-in was already linked.</summary>
    NONE = 0,
    ADD = 1,

    /// <summary>The platform already had a sign-in, which was kept or replaced.</summary>
    UPDATE = 2,
    FAIL = 3,
}
