using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Robot;

/// <summary>What a player has done so far. It outlives each run of the game.</summary>
public sealed class PlayLog
{
    const string FileName = "history.json";

    double runStart;

    public int Day { get; set; }

    /// <summary>Seconds played in the runs that have ended.</summary>
    public double Seconds { get; set; }

    /// <summary>Attempts at a stage after a defeat.</summary>
    public int Retries { get; set; }

    public SortedDictionary<string, Entry> Entries { get; init; } = new(StringComparer.Ordinal);

    /// <summary>The names of all errands that were scheduled.</summary>
    public SortedSet<string> Errands { get; init; } = [];

    [JsonIgnore] public IEnumerable<string> NeverDone => Errands.Where(plan => TimesOf(plan) == 0);
    [JsonIgnore] public Action<string>? Trace { get; set; }

    /// <summary>Every action with its count and its first day.</summary>
    [JsonIgnore]
    public string Summary => string.Join(", ", Entries.OrderBy(static entry => entry.Value.FirstDay)
        .Select(static entry => $"{entry.Key} {entry.Value.Times}x from day {entry.Value.FirstDay}"));

    double Now => Seconds + Time.RealTotal - runStart;

    public static PlayLog Load(string folder) => JsonSerializer.Deserialize<PlayLog>(File.ReadAllText(Path.Combine(folder, FileName)))!;

    public void Save(string folder) => File.WriteAllText(Path.Combine(folder, FileName), JsonSerializer.Serialize(this));

    public void BeginRun() => runStart = Time.RealTotal;

    public void EndRun() => (Seconds, runStart) = (Now, Time.RealTotal);

    public int TimesOf(string action) => Entries.GetValueOrDefault(action)?.Times ?? 0;

    /// <summary>Infinite if it was never done.</summary>
    public double SecondsSince(string action) => Now - Entries.GetValueOrDefault(action)?.Last ?? double.PositiveInfinity;

    public void Note(string action, string detail = "")
    {
        Entries[action] = new Entry(Entries.GetValueOrDefault(action)?.FirstDay ?? Day, TimesOf(action) + 1, Now);
        Write($"{action} {detail}");
    }

    /// <summary>Only for the trace.</summary>
    public void Write(string line) =>
        Trace?.Invoke($"  day {Day} {(int)Now / 60,3}:{(int)Now % 60:00}  stage {PDManager.Data.Stage.BestStage,4}  power {Player.Power,14:N0}  {line}");

    /// <param name="Last">In seconds of play.</param>
    public sealed record Entry(int FirstDay, int Times, double Last);
}
