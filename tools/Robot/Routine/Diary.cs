using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Robot;

/// <summary>What a player has done so far. It outlives each run of the game.</summary>
public sealed class Diary
{
    const string FileName = "diary.json";

    double runStart;

    public int Day { get; set; }

    /// <summary>Seconds played in the runs that have ended.</summary>
    public double Seconds { get; set; }

    /// <summary>Attempts at a stage that had beaten him.</summary>
    public int Retries { get; set; }

    public SortedDictionary<string, Entry> Entries { get; init; } = new(StringComparer.Ordinal);

    /// <summary>The names of the errands that he has meant to do.</summary>
    public SortedSet<string> Plans { get; init; } = [];

    [JsonIgnore] public IEnumerable<string> Undone => Plans.Where(plan => TimesOf(plan) == 0);
    [JsonIgnore] public Action<string>? Trace { get; set; }

    /// <summary>All that he has done, each with how often and from which day on.</summary>
    [JsonIgnore]
    public string Summary => string.Join(", ", Entries.OrderBy(static entry => entry.Value.FirstDay)
        .Select(static entry => $"{entry.Key} {entry.Value.Times}x from day {entry.Value.FirstDay}"));

    double Now => Seconds + Time.RealTotal - runStart;

    public static Diary Load(string folder) => JsonSerializer.Deserialize<Diary>(File.ReadAllText(Path.Combine(folder, FileName)))!;

    public void Save(string folder) => File.WriteAllText(Path.Combine(folder, FileName), JsonSerializer.Serialize(this));

    public void BeginRun() => runStart = Time.RealTotal;

    public void EndRun() => (Seconds, runStart) = (Now, Time.RealTotal);

    public int TimesOf(string deed) => Entries.GetValueOrDefault(deed)?.Times ?? 0;

    /// <summary>Infinite if he has never done it.</summary>
    public double SecondsSince(string deed) => Now - Entries.GetValueOrDefault(deed)?.Last ?? double.PositiveInfinity;

    public void Note(string deed, string detail = "")
    {
        Entries[deed] = new Entry(Entries.GetValueOrDefault(deed)?.FirstDay ?? Day, TimesOf(deed) + 1, Now);
        Write($"{deed} {detail}");
    }

    /// <summary>Only for the trace.</summary>
    public void Write(string line) =>
        Trace?.Invoke($"  day {Day} {(int)Now / 60,3}:{(int)Now % 60:00}  stage {PDManager.Data.Stage.BestStage,4}  power {Player.Power,14:N0}  {line}");

    /// <param name="Last">In seconds of play.</param>
    public sealed record Entry(int FirstDay, int Times, double Last);
}
