namespace Thornvale.Engine.Figures;

/// <summary>The active figures of a loop and the cache of their data.</summary>
public sealed class FigureStage
{
    readonly Dictionary<string, FigureData> known = [];
    readonly List<Figure> figures = [];
    readonly List<Puppet?> puppets = [];

    internal FigureStage() { }

    public bool Has(string figure) => known.ContainsKey(figure) || FigureReader.Has(Loop.Current.Content, figure);

    /// <summary>
    /// Loads content/figures/&lt;name&gt;.figure. A missing or broken file is logged once and replaced by an invisible figure.
    /// </summary>
    public FigureData Get(string figure)
    {
        if (known.TryGetValue(figure, out var data)) return data;
        try
        {
            data = FigureReader.Read(Loop.Current.Content, figure);
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            Log.Error($"Figure {figure}: {error.Message}");
            data = FigureData.Blank(figure);
        }
        return known[figure] = data;
    }

    /// <summary>Advances this puppet each frame. Figures in the world register themselves.</summary>
    public void Add(Puppet puppet) => puppets.Add(puppet);

    public void Remove(Puppet puppet)
    {
        int at = puppets.IndexOf(puppet);
        if (at >= 0) puppets[at] = null; // their events may remove any of them
    }

    internal void Add(Figure figure)
    {
        figures.Add(figure);
        Add(figure.Puppet);
    }

    internal void Remove(Figure figure)
    {
        figures.Remove(figure);
        Remove(figure.Puppet);
    }

    internal void Step()
    {
        var time = Loop.Current.Time;
        foreach (var figure in figures) figure.Sort();
        int count = puppets.Count;
        for (int i = 0; i < count; i++)
            if (puppets[i] is { } puppet) puppet.Step(puppet.UsesRealTime ? time.RealDelta : time.Delta);
        puppets.RemoveAll(static puppet => puppet is null);
    }
}
