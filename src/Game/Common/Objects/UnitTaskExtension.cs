using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>
/// Cancellation tokens by owner and name. A component takes a token when it starts a task and cancels it when it is disabled, cleared or
/// destroyed. To restart a task, call <see cref="RefreshTaskToken"/>, which cancels the old run, and then <see cref="GetTaskToken"/>.
/// </summary>
public static class UnitTaskExtension
{
    const string DefaultName = "default";

    public static UniTaskManager? Manager => UniTaskManager.Instance;

    /// <summary>Returns a token that is never cancelled if the owner is null, and a cancelled one if the owner is destroyed.</summary>
    public static CancellationToken GetTaskToken(this Component? owner, string? tokenName = null)
    {
        if (owner is { IsGone: true }) return new CancellationToken(canceled: true);
        if (!Find(owner, out var manager)) return CancellationToken.None;
        if (!manager.Sources.TryGetValue(owner!, out var sources)) manager.Sources[owner!] = sources = [];
        if (!sources.TryGetValue(Name(tokenName), out var source)) sources[Name(tokenName)] = source = new(new CancellationTokenSource());
        return source.Cts.Token;
    }

    /// <summary>Cancels the token and replaces it. Does nothing if no token of that name exists.</summary>
    public static void RefreshTaskToken(this Component? owner, string? tokenName = null)
    {
        if (!Find(owner, out var manager) || !manager.Sources.TryGetValue(owner!, out var sources)) return;
        if (!sources.TryGetValue(Name(tokenName), out var source)) return;
        sources[Name(tokenName)] = new(new CancellationTokenSource());
        End(source);
    }

    public static void CancelTask(this Component? owner, string? tokenName = null)
    {
        if (!Find(owner, out var manager) || !manager.Sources.TryGetValue(owner!, out var sources)) return;
        if (!sources.Remove(Name(tokenName), out var source)) return;
        if (sources.Count == 0) manager.Sources.Remove(owner!);
        End(source);
    }

    public static void CancelAllTokensFor(this Component? owner)
    {
        if (!Find(owner, out var manager) || !manager.Sources.Remove(owner!, out var sources)) return;
        foreach (var source in sources.Values) End(source);
    }

    internal static void End(UniTaskManager.TokenBundle source)
    {
        source.Cts.Cancel();
        source.Cts.Dispose();
    }

    static bool Find(Component? owner, out UniTaskManager manager)
    {
        manager = Manager!;
        // Not "== null": an owner cancels its tokens in its destroy hook too.
        return owner is not null && manager != null;
    }

    static string Name(string? tokenName) => string.IsNullOrEmpty(tokenName) ? DefaultName : tokenName;
}

/// <summary>Owns all token sources and cancels them when it is destroyed.</summary>
public sealed class UniTaskManager : GameObjectSingleton<UniTaskManager>
{
    [PublicAPI]
    public IReadOnlyDictionary<Component, Dictionary<string, TokenBundle>> CancellationTokenSources => Sources;

    internal Dictionary<Component, Dictionary<string, TokenBundle>> Sources { get; } = [];

    public void CancelAllTasks()
    {
        var all = Sources.Values.SelectMany(static sources => sources.Values).ToList();
        Sources.Clear();
        foreach (var source in all) UnitTaskExtension.End(source);
    }

    /// <summary>Call after destroying a screen. A token that is never cancelled keeps its owner in memory.</summary>
    public void CancelTasksOfDestroyed()
    {
        foreach (var owner in Sources.Keys)
            if (owner.IsGone) owner.CancelAllTokensFor();
    }

    protected override void Destroyed()
    {
        CancelAllTasks();
        base.Destroyed();
    }

    public readonly record struct TokenBundle(CancellationTokenSource Cts);
}
