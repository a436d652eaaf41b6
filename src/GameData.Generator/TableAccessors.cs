/*
 * Generates the partial members that expose each spec table, reading the fields of InnerDatas by
 * symbol. Initialize registers one output per target type, Add builds its text and emits a source
 * file, and Tables supplies the type and name pairs all three share. One run serves whichever
 * assembly is being compiled, because a target that it does not declare yields empty text and no
 * file.
 */
using Microsoft.CodeAnalysis;

namespace Thornvale.GameData.Generator;

/// <summary>
/// Writes an accessor for each list of <c>InnerDatas</c>, in the same order, into the classes that hold the tables: <c>SpecTables</c> in the
/// game data, <c>ISpecDataManager</c> and <c>SpecDataManager</c> in the game.
/// </summary>
[Generator]
public sealed class TableAccessors : IIncrementalGenerator
{
    const string Document = "Thornvale.GameData.Tables.InnerDatas", Holder = "Thornvale.GameData.Tables.SpecTables",
        Interface = "Thornvale.Game.Data.Tables.ISpecDataManager", Manager = "Thornvale.Game.Data.Tables.SpecDataManager";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        Add(context, Holder, "partial class", static (type, name) => $"public {type} {name} {{ get; private set; }} = null!;");
        Add(context, Interface, "partial interface", static (type, name) => $"{type} {name} {{ get; }}");
        // Forwards to a member named tables, which the hand-written part of the class must have in
        // scope.
        Add(context, Manager, "partial class", static (type, name) => $"public {type} {name} => tables.{name};");
    }

    delegate string Accessor(string type, string name);

    static void Add(IncrementalGeneratorInitializationContext context, string holder, string kind, Accessor accessor)
    {
        // The text is compared with the last one, so that typing elsewhere changes nothing.
        var members = context.CompilationProvider.Select((compilation, _) =>
            compilation.Assembly.GetTypeByMetadataName(holder) is null ? "" : string.Join("\n    ", Tables(compilation).Select(table => accessor(table.Type, table.Name))));
        context.RegisterSourceOutput(members, (output, text) =>
        {
            if (text.Length == 0) return;
            // Splits at the last dot: Thornvale.GameData.Tables.SpecTables gives that namespace
            // and the file SpecTables.g.cs.
            int dot = holder.LastIndexOf('.');
            output.AddSource($"{holder.Substring(dot + 1)}.g.cs",
                $$"""
                #nullable enable
                namespace {{holder.Substring(0, dot)}};

                {{kind}} {{holder.Substring(dot + 1)}}
                {
                    {{text}}
                }

                """);
        });
    }

    /// <summary>
    /// Each field of InnerDatas must have a generic type whose first argument implements ISpecRow;
    /// otherwise the cast, the index or First throws.
    /// </summary>
    static IEnumerable<(string Type, string Name)> Tables(Compilation compilation) =>
        from list in compilation.GetTypeByMetadataName(Document)!.GetMembers().OfType<IFieldSymbol>()
        let row = ((INamedTypeSymbol)list.Type).TypeArguments[0]
        let key = row.AllInterfaces.First(static one => one.Name == "ISpecRow").TypeArguments[0]
        select ($"global::Thornvale.GameData.Tables.ISpecData<{key}, {row.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)}>", list.Name);
}
