using Thornvale.Server;

namespace Thornvale.Robot;

/// <summary>A fresh simulated computer: its files, clock and server. They outlive each run of the game.</summary>
public sealed class Machine : IDisposable
{
    const string GamePart = "game", ServerPart = "server", TimePart = "time.txt";

    /// <summary>A Wednesday morning: no day and no week ends soon.</summary>
    public static readonly DateTimeOffset FirstDay = new(2027, 1, 6, 9, 0, 0, TimeSpan.Zero);

    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
    GameServer? server;

    /// <param name="now">The time on its clock, if it matters.</param>
    public Machine(DateTimeOffset? now = null)
    {
        Clock = new PlayedClock(now ?? FirstDay);
        StartServer();
        (Address, ChatPort) = (server!.Address, server.ChatPort);
    }

    public PlayedClock Clock { get; }
    public FaultyFiles Files { get; } = new();

    /// <summary>Stays the same when the server restarts.</summary>
    public Uri Address { get; }

    /// <inheritdoc cref="Address"/>
    public int ChatPort { get; }

    public string ServerFolder => folder;

    /// <summary>What the server has read, for a game in its process.</summary>
    public NearGameData GameData
    {
        get
        {
            var running = server!;
            var (version, tables) = running.GameData;
            return new NearGameData(version, tables, Task.Run(() => NearGameData.RowsOf(running.TakeTexts())));
        }
    }

    public LoopSettings LoopSettings => new() { Files = Files, Clock = Clock };

    /// <param name="change">Overrides the default server configuration.</param>
    public void StartServer(Func<ServerSettings, ServerSettings>? change = null)
    {
        StopServer();
        var settings = new ServerSettings
        {
            DataFolder = folder, ContentFolder = ContentFolder.Default.Path, Clock = Clock, Port = Address?.Port ?? 0, RandomSeed = 1,
            ChecksTables = false, ChatPort = ChatPort,
        };
        server = Finish(() => GameServer.Start(change?.Invoke(settings) ?? settings));
    }

    public void StopServer()
    {
        if (server is { } running) Finish(() => running.DisposeAsync().AsTask());
        server = null;
    }

    /// <inheritdoc cref="GameServer.Give"/>
    public void Give(int uid, int item, long amount) => Finish(() => server!.Give(uid, item, amount));

    /// <inheritdoc cref="GameServer.SendPost"/>
    public void SendPost(int uid, string title, params (int Item, long Count)[] items) => Finish(() => server!.SendPost(uid, title, items));

    /// <inheritdoc cref="GameServer.BalancesOf"/>
    public Dictionary<eCurrencyType, int> BalancesOf(int uid) => Finish(() => server!.BalancesOf(uid));

    /// <summary>Copies the game's and the server's files, and the time, into a folder. The game must not be running.</summary>
    public void CopyTo(string copy)
    {
        StopServer();
        Directory.CreateDirectory(Path.Combine(copy, GamePart));
        foreach (string name in Files.Names) File.WriteAllBytes(Path.Combine(copy, GamePart, Uri.EscapeDataString(name)), Files.Read(name)!);
        CopyFiles(folder, Path.Combine(copy, ServerPart));
        File.WriteAllText(Path.Combine(copy, TimePart), $"{Clock.GetUtcNow():O}");
        StartServer();
    }

    /// <summary>Makes a new machine the one that <see cref="CopyTo"/> has copied.</summary>
    public void RestoreFrom(string copy)
    {
        StopServer();
        foreach (string file in Directory.GetFiles(Path.Combine(copy, GamePart))) Files.Write(Uri.UnescapeDataString(Path.GetFileName(file)), File.ReadAllBytes(file));
        Directory.Delete(folder, recursive: true);
        CopyFiles(Path.Combine(copy, ServerPart), folder);
        Clock.Pass(DateTimeOffset.Parse(File.ReadAllText(Path.Combine(copy, TimePart))) - Clock.GetUtcNow());
        StartServer();
    }

    public void Dispose()
    {
        StopServer();
        Directory.Delete(folder, recursive: true);
    }

    static void CopyFiles(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
    }

    // Runs on another thread, since a blocked loop thread would never run its continuations.
    static T Finish<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();

    static void Finish(Func<Task> work) => Task.Run(work).GetAwaiter().GetResult();
}
