/*
 * Checks when PDManager sends a save, what goes into it and what happens when writing or reading
 * fails. Requests made with RequestSave are gathered and sent as time passes, while
 * SaveImmediately and SaveImmediatelyAll do not wait for that. The test server records what it
 * receives in Saves and keeps the stored text in Documents, and the tests read both. Time moves
 * only through Play and Step, so a requested save needs one of them before it can be seen.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Tests.Data.Player;

public class SavingTests : GameTest
{
    /// <summary>
    /// The number of categories in a full save. It has to follow when a saved category is added or
    /// removed.
    /// </summary>
    const int All = 40;

    [Fact]
    public void Wishes_are_collected_into_one_save()
    {
        TestPlayer.New();
        Play(.5f);

        PDManager.RequestSave(eUserData.Stage);
        PDManager.RequestSave(eUserData.Pet, eUserData.Stage);
        Play(1);

        // Stage was asked for twice and is sent once, and AlwaysSave joins in without being asked
        // for.
        Assert.Equal([nameof(eUserData.Stage), nameof(eUserData.Pet), nameof(eUserData.AlwaysSave)], Assert.Single(TestPlayer.Server.Saves).Categories);
    }

    /// <summary>
    /// The setting is the distance between full saves: with 3 the first and the fourth are full. 0
    /// leaves just the first, a negative number makes all of them full, and text that is no number
    /// makes none full.
    /// </summary>
    [Theory]
    [InlineData("3", new[] { true, false, false, true })]
    [InlineData("0", new[] { true, false, false, false })]
    [InlineData("-1", new[] { true, true, true, true })]
    [InlineData("often", new[] { false, false, false, false })]
    public void Now_and_then_everything_is_saved(string every, bool[] isSync)
    {
        TestPlayer.New();
        TestPlayer.Server.ConfigParams["userdata_sync_iterator"] = every;

        for (int save = 0; save < isSync.Length; save++) _ = PDManager.SaveImmediately(eUserData.Stage);

        Assert.Equal(isSync, TestPlayer.Server.Saves.Select(save => save.Type == SaveType.Sync));
        Assert.Equal(isSync, TestPlayer.Server.Saves.Select(save => save.Categories.Length == All));
    }

    [Theory]
    [InlineData(new[] { eUserData.Stage }, "Dream")]
    [InlineData(new[] { eUserData.Profile }, null)]
    [InlineData(new[] { eUserData.Guild }, "Guild")]
    [InlineData(new[] { eUserData.Stage, eUserData.Currency }, "Currency Dream")]
    public void From_the_dream_only_its_progress_the_money_and_the_guild_are_saved(eUserData[] wishes, string? sent)
    {
        TestPlayer.New();
        PDManager.Theme = eGameTheme.DREAM;

        _ = PDManager.SaveImmediately(wishes);

        // SingleOrDefault gives null if nothing was sent, as for Profile, and throws if there was
        // more than one save. A wish for Stage is sent as Dream.
        Assert.Equal(sent, TestPlayer.Server.Saves.Select(save => string.Join(' ', save.Categories)).SingleOrDefault());
    }

    [Fact]
    public void A_locked_save_is_made_up_for_by_a_full_one()
    {
        TestPlayer.New();
        PDManager.SAVE_LOCK = true;
        _ = PDManager.SaveImmediatelyAll(SaveType.Sync);
        Assert.Empty(TestPlayer.Server.Saves);

        PDManager.SAVE_LOCK = false;
        _ = PDManager.SaveImmediately(eUserData.Stage);
        // Stage alone was asked for, but the full save refused under the lock is still owed, so
        // all categories go out.
        Assert.Equal(All, Assert.Single(TestPlayer.Server.Saves).Categories.Length);
    }

    [Fact]
    public void A_save_that_waited_does_not_bring_back_what_was()
    {
        var player = TestPlayer.New();
        TestPlayer.Server.IsSlow = true;
        player.AlwaysSave.TotalMonsterKillCount = 1;
        PDManager.RequestSave(eUserData.AlwaysSave);
        // 1.1 seconds are enough for the requested save to go out with a count of 1, and the slow
        // server holds back its answer.
        Play(1.1f);

        // Two more saves carry the counts 2 and 3 while the first is pending. When the answers
        // arrive, the oldest count must not replace the newest.
        for (int overtaker = 0; overtaker < 2; overtaker++)
        {
            player.AlwaysSave.AddEnemyKillCount();
            _ = PDManager.SaveImmediately(eUserData.AlwaysSave);
        }
        TestPlayer.Server.Answer();
        Play(.1f);

        Assert.Equal(3, TestPlayer.Server.Saves.Count);
        Assert.Equal(3, TestPlayer.Load().AlwaysSave.TotalMonsterKillCount);
    }

    [Fact]
    public void A_player_of_whom_nothing_was_ever_saved_begins_as_a_new_one()
    {
        TestPlayer.New();
        TestPlayer.Server.Documents.Clear();
        TestPlayer.Load();
        Assert.True(PDManager.IsNewUser);
    }

    [Fact]
    public void Leaving_the_window_saves_everything()
    {
        TestPlayer.New(static data => data.Set(eOption.OFFLINE_REWARD_MAX_TIME, 12));

        Loop.App.Pause();

        Assert.Equal(SaveType.Sync, Assert.Single(TestPlayer.Server.Saves).Type);
    }

    [Fact]
    public void The_device_keeps_a_copy_of_the_kill_count_and_a_damaged_one_does_not_stop_the_start()
    {
        const string file = "user_data_local_save.dat";
        TestPlayer.New().AlwaysSave.AddEnemyKillCount();
        PDManager.RequestSave(eUserData.Stage);
        // A single step is enough for the copy on the device, which holds the kill count although
        // the request named Stage.
        Step();
        Assert.Equal(1, LocalDataManager.Instance!.LocalData.Load<int>(file));

        // Three arbitrary bytes stand for a damaged copy. Comparing must remove the file and not
        // throw, since an exception would fail the test here.
        Loop.Files.Write(file, [1, 2, 3]);
        PDManager.Instance!.CompareServerAndLocalPlayerData();
        Assert.False(Loop.Files.Exists(file));
    }

    [Fact]
    public void A_record_that_can_not_be_written_stays_behind_alone()
    {
        ExpectError("the save of Pet");
        TestPlayer.New();
        // The default settings are shared by the whole process, so they are put back in the
        // finally block even if saving throws. Otherwise the converter would break later tests.
        JsonConvert.DefaultSettings = () => new JsonSerializerSettings { Converters = { new BrokenPet() } };
        try
        {
            TestPlayer.Save();
        }
        finally
        {
            JsonConvert.DefaultSettings = null;
        }

        var sent = Assert.Single(TestPlayer.Server.Saves).Categories;
        // One failing record costs its own category and no other: 39 of 40 are sent.
        Assert.Equal((All - 1, false), (sent.Length, sent.Contains(nameof(eUserData.Pet))));
    }

    [Fact]
    public void A_save_that_can_not_be_read_stops_the_start_and_is_never_written_over()
    {
        ExpectError("Reading the player's data");
        TestPlayer.New();
        var server = TestPlayer.Server;
        // The text breaks off inside an array and can not be parsed.
        server.Put(eUserData.Stage, "[1");
        server.IsNew = false;
        // A fresh manager on the same server plays the part of a new start, because the old one
        // already holds a loaded player.
        PDManager.Instance!.Destroy();
        var manager = Services.Add<PDManager>();
        manager.Server = server;

        _ = manager.SetPlayerData();
        // Even a full save must send nothing now, or the player's stored data would be replaced by
        // an empty state.
        _ = PDManager.SaveImmediatelyAll(SaveType.Sync);

        Assert.False(PDManager.IsInitialized);
        Assert.Empty(server.Saves);
    }

    /// <summary>
    /// Fails for PlayerPet alone, so the other records are still written as usual.
    /// </summary>
    sealed class BrokenPet : JsonConverter<PlayerPet>
    {
        public override void WriteJson(JsonWriter writer, PlayerPet? value, JsonSerializer serializer) => throw new InvalidOperationException("Broken.");

        public override PlayerPet ReadJson(JsonReader reader, Type type, PlayerPet? existing, bool hasExisting, JsonSerializer serializer) =>
            throw new InvalidOperationException("Broken.");
    }
}
