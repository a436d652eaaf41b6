using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Game.Data.Player;

/// <summary>Serialises records as JSON. <see cref="SaveContracts"/> and the library's default settings define the save format.</summary>
public static class SaveFormat
{
    static readonly JsonSerializerSettings Settings = new() { ContractResolver = new SaveContracts() };

    public static string Write(IPlayerDataBase record) => JsonConvert.SerializeObject(record, Settings);

    public static IPlayerDataBase? Read(string json, Type record) => JsonConvert.DeserializeObject(json, record, Settings) as IPlayerDataBase;

    /// <summary>Resolves the contracts of all record types, which would otherwise add 0.3 s to the first load. Thread-safe.</summary>
    public static void Prepare()
    {
        HashSet<Type> known = [];
        foreach (var type in ClassFinder.DerivedFrom(typeof(IPlayerDataBase))) Resolve(type);

        void Resolve(Type? type)
        {
            if (type is null or { ContainsGenericParameters: true } || !known.Add(type)) return;
            switch (Settings.ContractResolver!.ResolveContract(type))
            {
                case JsonArrayContract list: Resolve(list.CollectionItemType); break;
                case JsonDictionaryContract map: Resolve(map.DictionaryValueType); break;
                case JsonObjectContract record:
                    foreach (var member in record.Properties.Where(static member => !member.Ignored)) Resolve(member.PropertyType);
                    break;
            }
        }
    }
}
