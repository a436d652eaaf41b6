namespace Thornvale.Game.RedDots;

/// <summary>The paths of one format, each written only once: the checks run all through a fight, which must leave no garbage.</summary>
/// <param name="write">Makes the path for a key.</param>
sealed class RedDotPaths<TKey>(Func<TKey, string> write) where TKey : notnull
{
    readonly Dictionary<TKey, string> paths = [];

    public void Set(TKey key, bool isOn)
    {
        if (!paths.TryGetValue(key, out string? path)) paths[key] = path = write(key);
        RedDotManager.SetRedDot(path, isOn);
    }
}
