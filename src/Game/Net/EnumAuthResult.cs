namespace Thornvale.Game.Net;

/// <summary>What became of a sign-in that was to be linked to the account.</summary>
public enum EnumAuthResult
{
    /// <summary>It was linked already.</summary>
    NONE = 0,
    ADD = 1,

    /// <summary>The platform had one: it is kept, or replaced.</summary>
    UPDATE = 2,
    FAIL = 3,
}
