namespace Thornvale.Game.Net.Chat;

/// <summary>Caches the values of an enumeration, and their names in the same order.</summary>
public static class EnumHelper<TEnum> where TEnum : struct, Enum
{
    public static readonly IReadOnlyList<TEnum> Values = Enum.GetValues<TEnum>();
    public static readonly IReadOnlyList<string> Names = Enum.GetNames<TEnum>();
    public static readonly IReadOnlyList<string> LowerNames = [.. Names.Select(static name => name.ToLowerInvariant())];
}
