using Microsoft.Extensions.Logging;

namespace Thornvale.Server.Tests;

/// <summary>Starts a server with small test tables and a manual clock. A logged warning or error fails the test.</summary>
public abstract class ServerTest : IAsyncLifetime, ILoggerProvider, ILogger
{
    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
    readonly List<string> faults = [], expected = [];
    GameServer? server;

    private protected TestClock Clock { get; } = new();

    private protected string DataFolder => Path.Combine(folder, "data");

    private protected string ContentFolder { get; private set; } = "";

    private protected Uri Address => server!.Address;

    private protected GameServer Server => server!;

    public async Task InitializeAsync()
    {
        ContentFolder = PrepareContent(Path.Combine(folder, "content"));
        await Start();
    }

    /// <returns>The content folder to use, which may differ from the one passed in.</returns>
    private protected virtual string PrepareContent(string folder)
    {
        TestContent.Write(folder);
        return folder;
    }

    private protected async Task Start(bool checksTables = false) => server = await GameServer.Start(new ServerSettings
    {
        DataFolder = DataFolder,
        ContentFolder = ContentFolder,
        Clock = Clock,
        Log = this,
        ChecksTables = checksTables,
    });

    private protected async Task Stop() => await server!.DisposeAsync();

    public async Task DisposeAsync()
    {
        await Stop();
        Directory.Delete(folder, true);
        Assert.All(expected, text => Assert.Contains(faults, fault => fault.Contains(text)));
        Assert.DoesNotContain(faults, fault => !expected.Exists(fault.Contains));
    }

    private protected Task<TestClient> Login(string? login = null) => TestClient.Login(Address, login);

    /// <summary>A warning or error that contains this text must be logged, now or later, and does not fail the test.</summary>
    private protected void ExpectError(string text) => expected.Add(text);

    ILogger ILoggerProvider.CreateLogger(string categoryName) => this;

    IDisposable? ILogger.BeginScope<TState>(TState state) => null;

    bool ILogger.IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Warning;

    void ILogger.Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
    {
        if (logLevel >= LogLevel.Warning) lock (faults) faults.Add($"{formatter(state, exception)} {exception}");
    }

    void IDisposable.Dispose() { }
}

sealed class TestClock : TimeProvider
{
    /// <summary>A Wednesday.</summary>
    public DateTimeOffset Now { get; set; } = new(2026, 7, 1, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => Now;
}
