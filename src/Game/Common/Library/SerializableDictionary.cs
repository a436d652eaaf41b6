using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Thornvale.Game.Common;

/// <summary>A dictionary that is stored as two parallel lists, so that its keys may be of any type.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    [JsonProperty] List<TKey> keys = [];
    [JsonProperty] List<TValue> values = [];

    [OnSerializing]
    void OnBeforeSerialize(StreamingContext context) => (keys, values) = ([.. Keys], [.. Values]);

    [OnDeserialized]
    void OnAfterDeserialize(StreamingContext context)
    {
        Clear();
        if (keys.Count != values.Count)
            throw new InvalidDataException(
                $"there are {keys.Count} keys and {values.Count} values after deserialization. Make sure that both key and value types are serializable.");
        foreach (var (key, value) in keys.Zip(values)) Add(key, value);
    }
}
