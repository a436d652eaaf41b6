using System.Reflection;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>The fields of a record by what they hold.</summary>
sealed class FieldTable<TKey>(Type record, params (TKey Key, string Name)[] fields)
{
    public (TKey Key, PropertyInfo Field)[] Entries { get; } = [.. fields.Select(field => (field.Key, record.GetProperty(field.Name)!))];
}
