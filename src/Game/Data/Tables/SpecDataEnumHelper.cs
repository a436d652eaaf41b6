using JetBrains.Annotations;

namespace Thornvale.Game.Data.Tables;

[PublicAPI]
public static class SpecDataEnumHelper
{
    /// <summary>The values of an enumeration by name, built at first use.</summary>
    public static class EnumCache<T> where T : struct, Enum
    {
        public static IReadOnlyDictionary<string, T> Values { get; } = Enum.GetNames<T>().ToDictionary(static name => name, Enum.Parse<T>);
    }
}
