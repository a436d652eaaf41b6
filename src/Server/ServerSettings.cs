using Microsoft.Extensions.Logging;

namespace Thornvale.Server;

public sealed record ServerSettings
{
    /// <summary>Holds everything that the server remembers. It is created when missing.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Holds the folders <c>tables</c> and <c>texts</c>.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>Tables that break a rule of the game keep the server from starting. Tests do without.</summary>
    public bool ChecksTables { get; init; } = true;

    /// <summary>0 takes a free port.</summary>
    public int Port { get; init; }

    /// <summary>A version without its dots. Older games are told to update.</summary>
    public int OldestClient { get; init; }

    /// <summary>"id:password" of those who inspect the game; without it their login is not offered.</summary>
    public string? Inspector { get; init; }

    /// <summary>Makes the draws the same in every run, for tests and pictures. Without one nobody can foresee them.</summary>
    public int? LuckSeed { get; init; }

    /// <summary>Days, weeks and seasons follow it.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Without one, only faults are written, to the standard error stream.</summary>
    public ILoggerProvider? Log { get; init; }
}
