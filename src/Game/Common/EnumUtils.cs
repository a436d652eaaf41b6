using JetBrains.Annotations;

namespace Thornvale.Game.Common;

public static class EnumUtils
{
    /// <summary>The declared name of a value, or its number if it has none. Cached, so only the first call allocates.</summary>
    public static string ToEnumString<T>(this T value) where T : struct, Enum
    {
        if (!EnumStringCache<T>.Texts.TryGetValue(value, out string? text))
            EnumStringCache<T>.Texts[value] = text = value.ToString();
        return text;
    }

    [PublicAPI]
    public static string GetEnumString<T>(T value) where T : struct, Enum => value.ToEnumString();

    static class EnumStringCache<T> where T : struct, Enum
    {
        public static readonly Dictionary<T, string> Texts = [];
    }
}
