namespace Thornvale.Game.RedDots;

/// <summary>Caches the paths of one format. PERF: the checks run during battle and must not allocate.</summary>
/// <param name="write">Formats the path for a key.</param>
sealed class RedDotPaths<TKey>(Func<TKey, string> write) where TKey : notnull
{
    readonly Dictionary<TKey, string> paths = [];

    public void Set(TKey key, bool isOn)
    {
        if (!paths.TryGetValue(key, out string? path)) paths[key] = path = write(key);
        RedDotManager.SetRedDot(path, isOn);
    }
}
