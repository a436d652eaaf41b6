/*
 * Times how long the game data takes to load and its rules take to check. The documents are joined
 * beforehand and handed to SpecDataManager through Source, so the first figure covers the loading
 * from memory and not the joining of the folders. The second covers DataRules.Demand alone, on
 * tables that are read separately for it.
 */
using Thornvale.Game.App;
using Thornvale.Game.Data.Tables;
using Thornvale.GameData.Rules;
using Thornvale.GameData.Tables;

namespace Thornvale.Bench;

/// <summary>The game data and the texts as a start takes them in.</summary>
static class DataBench
{
    public static void Run()
    {
        using var loop = new Loop(new LoopSettings { Files = new MemoryFiles() });
        ServiceRoot.Create();
        var source = new Source(TableFolder.Join(loop.Content.PathOf("tables")), TextFolder.Join(loop.Content.PathOf("texts")));
        var data = SpecDataManager.Instance!;
        data.Source = source;

        long start = Stopwatch.GetTimestamp();
        // The steps run in this order and stop at the first that fails, which then throws below
        // instead of yielding a time.
        bool isReady = data.LoadSpecData().GetAwaiter().GetResult() && data.LoadLocalizeData().GetAwaiter().GetResult() && data.Init();
        if (!isReady) throw new InvalidOperationException("The content folder holds no game data.");
        Table.Row("loading the tables and the texts", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", atMost: 1000);

        var tables = SpecTables.Read(source.Document);
        start = Stopwatch.GetTimestamp();
        DataRules.Demand(tables);
        Table.Row("checking the tables' rules, as the server does", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
    }

    sealed record Source(string Document, string Texts) : ISpecSource
    {
        public int SpecVersion => 1;
        public int LocalizationVersion => 1;

        /// <summary>
        /// Both answers are completed tasks, so the timed load never waits for its source.
        /// </summary>
        public Task<string?> GetSpecDataAsync() => Task.FromResult<string?>(Document);
        public Task<string?> GetLocalizationDataAsync() => Task.FromResult<string?>(Texts);
    }
}
