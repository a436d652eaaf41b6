using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Thornvale.Engine.Storage;

/// <summary>
/// Finds classes by reading what their assembly says of them. PERF: listing the game's types would load them all, which takes 0.1 s of the
/// start and 10 MB.
/// </summary>
public static class ClassFinder
{
    static readonly ConcurrentDictionary<Assembly, MetadataReader> Readers = new();
    static readonly ConcurrentDictionary<Assembly, ILookup<string, TypeDefinitionHandle>> Names = new();

    /// <summary>All types of an assembly that have this name, in any namespace.</summary>
    public static IEnumerable<Type> Named(string name, Assembly assembly)
    {
        var names = Names.GetOrAdd(assembly, static assembly =>
        {
            var reader = ReaderOf(assembly);
            return reader.TypeDefinitions.ToLookup(type => reader.GetString(reader.GetTypeDefinition(type).Name));
        });
        return names[name].Select(type => Load(type, assembly));
    }

    /// <summary>The types that derive from a class, or implement an interface, of the same assembly.</summary>
    public static IEnumerable<Type> DerivedFrom(Type kind)
    {
        var reader = ReaderOf(kind.Assembly);
        Dictionary<EntityHandle, bool> known = new() { [MetadataTokens.EntityHandle(kind.MetadataToken)] = true };
        foreach (var type in reader.TypeDefinitions)
            if (Derives(type) && Load(type, kind.Assembly) is var found && found != kind) yield return found;

        bool Derives(EntityHandle handle)
        {
            if (handle.IsNil) return false;
            if (known.TryGetValue(handle, out bool derives)) return derives;
            if (handle.Kind == HandleKind.TypeSpecification) derives = Derives(GenericTypeOf(reader.GetTypeSpecification((TypeSpecificationHandle)handle)));
            else if (handle.Kind == HandleKind.TypeDefinition)
            {
                var type = reader.GetTypeDefinition((TypeDefinitionHandle)handle);
                derives = Derives(type.BaseType)
                    || type.GetInterfaceImplementations().Any(one => Derives(reader.GetInterfaceImplementation(one).Interface));
            }
            return known[handle] = derives;
        }

        // Of a base class such as Singleton<Market>, the part before the arguments.
        EntityHandle GenericTypeOf(TypeSpecification type)
        {
            var bytes = reader.GetBlobReader(type.Signature);
            if (bytes.ReadSignatureTypeCode() != SignatureTypeCode.GenericTypeInstance) return default;
            bytes.ReadByte();
            return bytes.ReadTypeHandle();
        }
    }

    static Type Load(TypeDefinitionHandle type, Assembly assembly) => assembly.ManifestModule.ResolveType(MetadataTokens.GetToken(type));

    static unsafe MetadataReader ReaderOf(Assembly assembly) => Readers.GetOrAdd(assembly, static assembly =>
        assembly.TryGetRawMetadata(out byte* start, out int length) ? new MetadataReader(start, length)
            : throw new NotSupportedException($"{assembly} was made while the program runs, and can't be searched."));
}
