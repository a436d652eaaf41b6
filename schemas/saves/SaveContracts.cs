using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// Maps save records to JSON: each field under its C# name. The game and the server compile this file with their own copies of the
/// generated records.
/// </summary>
sealed class SaveContracts(params (Type Record, string OldName, string Name)[] renamed) : DefaultContractResolver
{
    /// <summary>
    /// Fields that have changed their name since a release, such as <c>(typeof(DungeonData), "HighestClearStage",
    /// nameof(DungeonData.BestLevel))</c>. Never remove a line: a save keeps the old name until its player returns.
    /// </summary>
    static readonly (Type Record, string OldName, string Name)[] RenamedFields = [];

    public SaveContracts() : this(RenamedFields) { }

    /// <summary>PERF: the library would compile a method for each type of record and list that is created.</summary>
    protected override JsonContract CreateContract(Type objectType)
    {
        var contract = base.CreateContract(objectType);
        if (contract.DefaultCreator is not null) contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        return contract;
    }

    /// <summary>Adds the old names, which are read and never written.</summary>
    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
    {
        var properties = base.CreateProperties(type, memberSerialization);
        foreach (var (_, oldName, name) in renamed.Where(field => field.Record == type))
        {
            var old = CreateProperty(type.GetProperty(name)!, memberSerialization);
            (old.PropertyName, old.ShouldSerialize) = (oldName, static _ => false);
            properties.Add(old);
        }
        return properties;
    }

    /// <summary>
    /// PERF: uses reflection, because the library would compile two methods for each of hundreds of members that are mostly read once.
    /// </summary>
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);
}
