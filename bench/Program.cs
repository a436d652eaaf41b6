using Thornvale.Bench;

// usage: dotnet run -c Release --project bench [-- PART ...]
// Speeds depend on the machine, so what can be a ratio is one. Ends with code 1 if something wanted was missed.
const int FourCores = 0b1111;

OrderedDictionary<string, Action> parts = new()
{
    ["fight"] = FightBench.Run, ["window"] = FightBench.RunInWindow, ["start"] = StartBench.Run, ["hour"] = HourBench.Run,
    ["idle"] = IdleBench.Run, ["crowd"] = CrowdBench.Run, ["bag"] = InventoryBench.Run, ["growth"] = GrowthBench.Run,
    ["effects"] = HeroEffectBench.Run, ["data"] = DataBench.Run, ["lists"] = ListBench.Run,
};

if (args is ["--here", var only])
{
    Log.Written += static line =>
    {
        if (line.Level != LogLevel.Info) Console.Error.WriteLine(line);
    };
    parts[only]();
    return Table.Missed == 0 ? 0 : 1;
}
if (!args.All(parts.ContainsKey))
{
    Console.Error.WriteLine($"The parts are: {string.Join(' ', parts.Keys)}");
    return 2;
}

// Each part has a process of its own, which inherits the cores but no memory and no warm code.
if (Environment.ProcessorCount > 4 && (OperatingSystem.IsLinux() || OperatingSystem.IsWindows()))
    Process.GetCurrentProcess().ProcessorAffinity = FourCores;
Table.Head();
int code = 0;
foreach (string part in args.Length > 0 ? args : [.. parts.Keys])
{
    using var process = Process.Start(Environment.ProcessPath!, ["--here", part]);
    process.WaitForExit();
    if (process.ExitCode != 0) code = 1;
}
return code;
