using Microsoft.Extensions.Logging;

namespace Thornvale.Server;

public sealed record ServerSettings
{
    /// <summary>Contains all persistent state. Created if missing.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Contains the <c>tables</c> and <c>texts</c> folders.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>Whether the server refuses to start when the tables fail validation. Tests with partial tables turn it off.</summary>
    public bool ChecksTables { get; init; } = true;

    /// <summary>0 picks a free port.</summary>
    public int Port { get; init; }

    /// <summary>0 picks a free port. Clients learn it at their start, so it must stay the same for them to outlast a restart.</summary>
    public int ChatPort { get; init; }

    /// <summary>Whether chat events travel in signed envelopes.</summary>
    public bool SignsChat { get; init; } = true;

    /// <summary>The minimum client version, without dots. Older clients must update.</summary>
    public int OldestClient { get; init; }

    /// <summary>The inspector login as "id:password". Null disables that login.</summary>
    public string? Inspector { get; init; }

    /// <summary>Seeds the draws, for tests and screenshots. Null uses a cryptographic generator.</summary>
    public int? RandomSeed { get; init; }

    /// <summary>The time source for days, weeks and seasons.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>If null, warnings and errors go to the console.</summary>
    public ILoggerProvider? Log { get; init; }
}
