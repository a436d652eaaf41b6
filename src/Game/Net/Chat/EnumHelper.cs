namespace Thornvale.Game.Net.Chat;

/// <summary>Caches the values of an enumeration and their names.</summary>
public static class EnumHelper
{
    public static IReadOnlyList<T> GetValues<T>() where T : struct, Enum => Cache<T>.Values;

    public static string GetName<T>(T value) where T : struct, Enum => Cache<T>.Names[value].Written;

    public static string GetLowerName<T>(T value) where T : struct, Enum => Cache<T>.Names[value].Lower;

    static class Cache<T> where T : struct, Enum
    {
        public static readonly T[] Values = Enum.GetValues<T>();

        public static readonly Dictionary<T, (string Written, string Lower)> Names =
            Values.Distinct().ToDictionary(static value => value, static value => ($"{value}", $"{value}".ToLowerInvariant()));
    }
}
