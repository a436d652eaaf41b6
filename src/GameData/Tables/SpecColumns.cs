using System.Reflection;

namespace Thornvale.GameData.Tables;

/// <summary>The columns of a table: the public fields of its row class, the key first.</summary>
public static class SpecColumns
{
    public static FieldInfo[] Of(Type row) =>
    [
        .. row.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .OrderBy(field => field.DeclaringType == row)
            .ThenBy(field => field.MetadataToken)
    ];
}
