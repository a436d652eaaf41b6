using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Game.Data.Player;

/// <summary>How the records of a save are written as text: by the library's defaults, which are the format.</summary>
public static class SaveFormat
{
    static readonly JsonSerializerSettings Settings = new() { ContractResolver = new PlainMembers() };

    public static string Write(IPlayerDataBase record) => JsonConvert.SerializeObject(record, Settings);

    public static IPlayerDataBase? Read(string json, Type record) => JsonConvert.DeserializeObject(json, record, Settings) as IPlayerDataBase;

    /// <summary>Studies the classes of all records, which else takes a third of a second of the first reading. Works on any thread.</summary>
    public static void Prepare()
    {
        HashSet<Type> known = [];
        foreach (var type in typeof(SaveFormat).Assembly.GetTypes())
            if (type.IsAssignableTo(typeof(IPlayerDataBase))) Study(type);

        void Study(Type? type)
        {
            if (type is null or { ContainsGenericParameters: true } || !known.Add(type)) return;
            switch (Settings.ContractResolver!.ResolveContract(type))
            {
                case JsonArrayContract list: Study(list.CollectionItemType); break;
                case JsonDictionaryContract map: Study(map.DictionaryValueType); break;
                case JsonObjectContract record:
                    foreach (var member in record.Properties.Where(static member => !member.Ignored)) Study(member.PropertyType);
                    break;
            }
        }
    }

    /// <summary>The library would compile two methods for each of some hundred members, most of which are read once.</summary>
    sealed class PlainMembers : DefaultContractResolver
    {
        protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);
    }
}
