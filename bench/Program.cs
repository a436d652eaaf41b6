using Thornvale.Bench;
using Thornvale.Engine.Raylib;
using Thornvale.Robot;

// usage: dotnet run -c Release --project bench [-- PART ...]
// Without a part it prints the speed table. The exit code is 1 if a target was missed.
const int FourCores = 0b1111;

OrderedDictionary<string, Action> speedTable = new()
{
    ["fight"] = FightBench.Run, ["modes"] = ModeBench.Run, ["window"] = FightBench.RunInWindow, ["screens"] = ScreenBench.Run,
    ["start"] = StartBench.Run, ["cost"] = CostBench.Run, ["hour"] = HourBench.Run, ["server"] = ServerBench.Run,
};
OrderedDictionary<string, Action> parts = new(speedTable)
{
    ["idle"] = IdleBench.Run, ["crowd"] = CrowdBench.Run, ["bag"] = InventoryBench.Run, ["growth"] = GrowthBench.Run,
    ["effects"] = HeroEffectBench.Run, ["data"] = DataBench.Run, ["lists"] = ListBench.Run,
};

if (args is ["--here", var only])
{
    SystemMemory.Spare();
    int errors = 0;
    Log.Written += line =>
    {
        if (line.Level == LogLevel.Error) Interlocked.Increment(ref errors);
        if (line.Level != LogLevel.Info) Console.Error.WriteLine(line);
    };
    parts[only]();
    if (errors > 0) Table.Row($"errors logged by the part '{only}'", errors, "", atMost: 0);
    return 0;
}
if (!args.All(parts.ContainsKey))
{
    Console.Error.WriteLine($"The parts are: {string.Join(' ', parts.Keys)}");
    return 2;
}

string program = Builds.Bench();
if (args.Length == 0 || args.Intersect(["start", "cost", "server"]).Any()) Builds.Game();

// Each part has a process of its own, which inherits the cores but no memory and no warm code.
if (Environment.ProcessorCount > 4 && (OperatingSystem.IsLinux() || OperatingSystem.IsWindows()))
    Process.GetCurrentProcess().ProcessorAffinity = FourCores;
var table = new Table();
foreach (string part in args.Length > 0 ? args : [.. speedTable.Keys])
{
    long start = Stopwatch.GetTimestamp();
    var setup = new ProcessStartInfo("dotnet", [program, "--here", part]) { RedirectStandardOutput = true };
    PlaySettings.Set(setup);
    using var process = Process.Start(setup)!;
    table.Collect(process.StandardOutput);
    process.WaitForExit();
    if (process.ExitCode != 0) table.AddFailure(part);
    Console.Error.WriteLine($"'{part}' took {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s.");
}
table.Print();
return table.IsMet ? 0 : 1;
