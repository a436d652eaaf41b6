using System.Collections;
using System.Runtime.CompilerServices;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data;

/// <summary>Game data for a <see cref="GameTest"/>: the rows that it names, every other table empty, as if they had come from the server.</summary>
public static class TestData
{
    const string LongAgo = "2000-01-01 00:00:00", FarAhead = "2100-01-01 00:00:00";

    static InnerDatas? real;

    /// <summary>
    /// Replaces all loaded data: <c>TestData.Load(d => d.SpecItem.Add(new SpecItem { id = 1 }))</c>. Banners and events without dates are
    /// open.
    /// </summary>
    public static SpecDataManager Load(Action<InnerDatas>? fill = null)
    {
        var document = Empty();
        fill?.Invoke(document);
        foreach (var summon in document.SpecSummonInfo)
            (summon.start_date, summon.end_date) = (summon.start_date ?? LongAgo, summon.end_date ?? FarAhead);
        foreach (var schedule in document.SpecEventSchedule)
            (schedule.start_date, schedule.end_date, schedule.final_end_date) = (schedule.start_date ?? LongAgo, schedule.end_date ?? FarAhead, schedule.final_end_date ?? "NONE");
        foreach (var row in SpecColumns.Of(typeof(InnerDatas)).SelectMany(list => ((IEnumerable)list.GetValue(document)!).OfType<ITidyRow>()))
            row.TidyData();

        var manager = SpecDataManager.Instance ?? throw new InvalidOperationException($"Derive the test from {nameof(GameTest)}: the game data needs the services.");
        manager.Load(document);
        manager.CreateAdditionalData();
        manager.Init();
        return manager;
    }

    /// <summary>An option, to be set among the rows.</summary>
    public static void Set(this InnerDatas document, eOption option, int value) =>
        document.SpecContentsOption.Add(new SpecContentsOption { key = option.ToString(), value = value });

    /// <summary>The game's own tables. They are parsed once for all tests; each caller gets rows that it may change.</summary>
    public static InnerDatas CopyOfReal()
    {
        real ??= SpecReader.Read(TableFolder.JoinBytes(Loop.Current.Content.PathOf("tables")), refusesUnknownColumns: true);
        var copy = Empty();
        foreach (var table in SpecColumns.Of(typeof(InnerDatas)))
        {
            var rows = (IList)table.GetValue(copy)!;
            foreach (object row in (IList)table.GetValue(real)!) rows.Add(Clone(row));
        }
        return copy;
    }

    public static InnerDatas Empty()
    {
        var document = new InnerDatas();
        foreach (var list in SpecColumns.Of(typeof(InnerDatas)))
            list.SetValue(document, Activator.CreateInstance(list.FieldType));
        return document;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = nameof(MemberwiseClone))]
    static extern object Clone(object row);
}
