using System.Reflection;

namespace Thornvale.GameData.Tables;

/// <summary>The tables of one game data document. They are null until a document is loaded. The build adds an accessor for each.</summary>
public partial class SpecTables
{
    static readonly (FieldInfo List, PropertyInfo Table, ConstructorInfo Make)[] tables =
    [
        .. from list in SpecColumns.Of(typeof(InnerDatas))
           let table = typeof(SpecTables).GetProperty(list.Name)!
           select (list, table, typeof(InnerData<,>).MakeGenericType(table.PropertyType.GetGenericArguments()).GetConstructors()[0])
    ];

    public static SpecTables Read(string json) => Read(System.Text.Encoding.UTF8.GetBytes(json));

    /// <inheritdoc cref="SpecReader.Read(ReadOnlySpan{byte}, bool)"/>
    public static SpecTables Read(ReadOnlySpan<byte> json, bool refusesUnknownColumns = false)
    {
        var read = new SpecTables();
        read.OnDeserialize(SpecReader.Read(json, refusesUnknownColumns));
        return read;
    }

    /// <summary>
    /// Replaces the tables one after another and links their rows. A faulty table throws and leaves itself and the later ones as they
    /// were.
    /// </summary>
    public void OnDeserialize(InnerDatas document)
    {
        foreach (var (list, table, make) in tables)
            table.SetValue(this, make.Invoke(BindingFlags.DoNotWrapExceptions, null, [list.GetValue(document)], null));
        ReferenceInitialization();
    }

    /// <summary>Uses the tables of another document, with their rows and indexes. Both may be queried at the same time.</summary>
    public void Share(SpecTables other)
    {
        foreach (var (_, table, _) in tables) table.SetValue(this, table.GetValue(other));
    }

    /// <summary>The rows of every table under its name, in the document's order.</summary>
    public IEnumerable<(string Name, IReadOnlyList<object> Rows)> Lists() =>
        from entry in tables
        let all = entry.Table.PropertyType.GetProperty(nameof(SpecItem.All))!
        select (entry.Table.Name, (IReadOnlyList<object>)all.GetValue(entry.Table.GetValue(this))!);

    void ReferenceInitialization()
    {
        foreach (var spawn in SpecSpawn.All)
            spawn.monster_idToData = MonsterOf(spawn);
        foreach (var stage in SpecStage.All)
            stage.Tables = this;
        foreach (var album in SpecAlbum.All)
            album.Tables = this;
    }

    SpecMonster? MonsterOf(SpecSpawn spawn)
    {
        try
        {
            return SpecMonster.Get(spawn.monster_id);
        }
        catch (ArgumentException error)
        {
            throw new InvalidDataException($"{spawn}, {nameof(spawn.monster_id)}: {error.Message}", error);
        }
    }
}
