/*
 * Checks how the managers of the game data take in a document, from a server, from data in the
 * same process or from a text, and what stays when that fails. Document builds the JSON text that
 * a manager reads, and Server hands it out under a version number that a test can change between
 * two loads. The later tests call Load directly and look at the steps after it, such as Init and
 * Validate.
 */
using Newtonsoft.Json;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data.Tables;

public class SpecDataManagerTests : GameTest
{
    [Fact]
    public async Task A_download_counts_only_when_it_was_taken_in()
    {
        var server = new Server { SpecVersion = 57, Document = Document(d => d.SpecItem.Add(new() { id = 4, main_type = eItemMainType.PET })) };
        var manager = new SpecDataManager { Source = server };

        Assert.True(await manager.LoadSpecData());
        Assert.Equal(4, Assert.Single(manager.DicItemByCategory[eItemMainType.PET]).id);
        // A category without items gives an empty collection instead of an exception.
        Assert.Empty(manager.DicItemByCategory[eItemMainType.RING]);

        ExpectError("The game data can't be used.");
        // Version 58 is offered with each of these, yet the remembered version stays 57: it moves
        // only with a document that was accepted. Even "{}", which is valid JSON, is refused for
        // want of tables.
        foreach (string? faulty in new[] { null, "", "{}", "[]", "no data" })
        {
            (server.SpecVersion, server.Document) = (58, faulty);
            Assert.False(await manager.LoadSpecData());
        }
        Assert.Equal(57, SpecDataManager.CurCashedSpecVersion);
    }

    [Fact]
    public async Task Data_of_a_server_in_this_process_are_shared()
    {
        var read = SpecTables.Read(Document(d => d.SpecItem.Add(new() { id = 4 })));
        string folder = Loop.Content.PathOf("texts");
        var texts = NearGameData.RowsOf(TextFolder.ReadAll(folder));
        // The server has no document to send, so the load can succeed only through the near data,
        // whose version 57 equals that of the server. Assert.Same then shows that the tables are
        // taken over and not read again.
        var server = new Server { SpecVersion = 57 };
        var manager = new SpecDataManager { Source = server, Near = new NearGameData(57, read, Task.FromResult(texts)) };

        Assert.True(await manager.LoadSpecData());
        Assert.Same(read.SpecItem, manager.SpecItem);
        foreach (string language in TextFolder.Languages)
        {
            // The name of a language is also the name of its column in SpecLocalize, which is why
            // reflection can compare the first text of each language with its row.
            var first = TextFolder.Read(folder, language).First();
            var row = texts.Single(row => row.key == first.Key);
            Assert.Equal(first.Value, typeof(SpecLocalize).GetProperty(language)!.GetValue(row));
        }

        server.SpecVersion = 58; // but it sends nothing
        Assert.False(await manager.LoadSpecData());
    }

    [Fact]
    public void Options_are_open_after_the_start()
    {
        var manager = new SpecDataManager();
        // Load alone does not make the options readable; Init has to follow. The negative value
        // shows that it arrives unchanged, and an option missing from the data still throws
        // afterwards.
        manager.Load(Document(d => d.Set(eOption.RELIC_MAX_LEVEL, -3)));

        Assert.Throws<KeyNotFoundException>(() => manager.GetOption(eOption.RELIC_MAX_LEVEL));
        manager.Init();
        Assert.Equal(-3, manager.GetOption(eOption.RELIC_MAX_LEVEL));
        Assert.Throws<KeyNotFoundException>(() => manager.GetOption(eOption.BOSS_RAID_CLOSE_BACK));
    }

    [Fact]
    public void A_check_names_every_spawn_without_a_monster()
    {
        var errors = new List<string>();
        // A named function, so that the same handler can be taken off again. Log.Written outlives
        // this test and would otherwise go on filling the list.
        void Listen(LogLine line) => errors.Add(line.Text);
        Log.Written += Listen;
        ExpectError("SpecSpawn (monster_id)");

        var manager = new SpecDataValidManager();
        manager.Load(Document(d => d.SpecSpawn.AddRange([new() { id = 1, monster_id = 7 }, new() { id = 2, monster_id = 9 }])));
        Assert.False(manager.Validate());
        Log.Written -= Listen;

        // The last three characters are the colon, the space and the missing id, so the ids here
        // must have one digit.
        Assert.Equal([": 7", ": 9"], errors.Select(error => error[^3..]));
    }

    [Fact]
    public void Both_twins_load_the_real_document_and_keep_it_when_a_later_load_fails()
    {
        string real = System.Text.Encoding.UTF8.GetString(TableFolder.JoinBytes(Loop.Content.PathOf("tables")));
        var validating = new SpecDataValidManager();
        ExpectError("The game data can't be used");
        foreach (var twin in (ISpecDataManager[])[new MySpecDataManager(), validating])
        {
            // Neither may hold: loading from the resource fails, and the manager does not count as
            // loaded after it.
            Assert.False(twin.LoadFromResource() || twin.IsLoaded);
            Assert.True(twin.Load(real));
            Assert.False(twin.Load(""));
            Assert.True(twin.IsLoaded);
            // Checked after the failed load, so the old rows and their links must both have
            // survived. Each spawn has to point to the monster object of its own manager, not to
            // an equal copy.
            Assert.All(twin.SpecSpawn.All, spawn => Assert.Same(twin.SpecMonster[spawn.monster_id], spawn.monster_idToData));
        }
        Assert.True(validating.Validate());
    }

    /// <summary>
    /// Starts from the empty tables and not from "{}", which a manager refuses.
    /// </summary>
    static string Document(Action<InnerDatas> fill)
    {
        var document = TestData.Empty();
        fill(document);
        return JsonConvert.SerializeObject(document);
    }

    sealed class Server : ISpecSource
    {
        public int SpecVersion { get; set; }
        public int LocalizationVersion => 0;
        /// <summary>
        /// Null stands for a server that sends nothing.
        /// </summary>
        public string? Document { get; set; }

        public Task<string?> GetSpecDataAsync() => Task.FromResult(Document);
        public Task<string?> GetLocalizationDataAsync() => Task.FromResult<string?>(null);
    }
}
