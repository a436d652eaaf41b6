using Google.Protobuf.Reflection;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>
/// The fields of a record's message by what they hold. A record creates its table at the first use, because the generated code
/// initialises the class before its descriptor exists.
/// </summary>
sealed class FieldTable<TKey>(MessageDescriptor message, params (TKey Key, int Number)[] fields)
{
    public (TKey Key, IFieldAccessor Field)[] Entries { get; } =
        [.. fields.Select(field => (field.Key, message.FindFieldByNumber(field.Number).Accessor))];
}
