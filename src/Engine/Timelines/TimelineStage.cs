namespace Thornvale.Engine.Timelines;

/// <summary>The playing timelines of a loop, and the files they come from, content/timelines/&lt;name&gt;.timeline.</summary>
public sealed class TimelineStage
{
    readonly List<TimelinePlayer> players = [];

    internal TimelineStage() { }

    /// <summary>A missing or broken file is logged and replaced by an empty timeline, which ends at once.</summary>
    public Timeline Get(string name)
    {
        try
        {
            return TimelineReader.Read(Loop.Current.Content, name);
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            Log.Error($"Timeline {name}: {error.Message}");
            return new Timeline(name, 0);
        }
    }

    internal void Add(TimelinePlayer player) => players.Add(player);
    internal void Remove(TimelinePlayer player) => players.Remove(player);

    internal void Step()
    {
        // A clip may enable or disable players; that takes effect in the next frame.
        for (int i = players.Count - 1; i >= 0; i--)
            if (i < players.Count) players[i].Step(Loop.Current.Time.Delta);
    }
}
