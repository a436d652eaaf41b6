using System.Reflection;

namespace Thornvale.GameData.Tables;

/// <summary>The columns of a table: the public fields of its row class in the order of its file, those of its base first.</summary>
public static class SpecColumns
{
    public static FieldInfo[] Of(Type row) =>
    [
        .. row.BaseType is { } parent ? Of(parent) : [],
        .. row.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
    ];
}
