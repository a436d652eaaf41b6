/*
 * Checks that progress survives a locked, old, damaged or missing database file. Most tests let a
 * player save and earn 200 gems, stop the server, spoil the database or its backup with Apply,
 * start again, and call AssertProgress to see that the save and the gems are back. The files may
 * be touched only while the server is stopped, as it keeps the database in use. A restore is
 * logged, so such a test must also announce it with ExpectError or it fails.
 */
using System.Text;
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Tests;

/// <summary>A database that is unwritable, damaged or missing.</summary>
public class StorageTests : ServerTest
{
    const string Player = "somebody";

    /// <summary>
    /// Also serves as a search pattern: Apply looks for this text in the bytes of the database
    /// file.
    /// </summary>
    static readonly string save = JourneyTests.Pack("""{"BestStage":6}""");

    /// <summary>
    /// Public because the public test methods take it as a parameter.
    /// </summary>
    public enum Damage { Emptied, Halved, Overwritten, Deleted, OneSaveChanged }

    string DatabasePath => Path.Combine(DataFolder, "server.db");

    [Fact]
    public async Task A_failed_write_is_answered_with_Fail_and_its_retry_is_done_once()
    {
        var claim = new UserGuideMissionRequest { Step = 1 };
        var progress = new UserDataSaveRequest { UserDataInfos = { new UserDataInfo { Category = "Stage", Data = save } } };
        using var client = await Login();
        await client.Save("Stage", JourneyTests.Pack("{}"));
        client.RequestId = "claim";
        // Without pooling the connection really closes at the end of the block, and no handle to
        // the file stays open.
        using (var other = new SqliteConnection($"Data Source={DatabasePath};Pooling=False"))
        {
            other.Open();
            // SQLite allows one writer at a time, and this transaction takes that place at once.
            // The server can't write until the block ends and the transaction is rolled back.
            using var writeLock = other.BeginTransaction();
            Assert.Equal((int)UniversalResponseCode.Fail, await client.StatusOf(claim));
            // Both requests go out under the id "claim" but call different methods, so they don't
            // count as copies of each other.
            Assert.Equal((int)UniversalResponseCode.Fail, await client.StatusOf(progress));
        }
        ExpectError("could not use the database");

        // Still the same id. Unlike a refusal, a Fail is not kept as the answer, so the retry is
        // carried out and pays the 30 gems.
        Assert.Equal(30, (await client.Ask<UserGuideMissionResponse>(claim)).HardCurrency.Jewel);
        await client.Ask<UserDataSaveResponse>(progress);
        var loaded = await client.Ask<UserDataLoadResponse>(new UserDataLoadRequest { Categories = { "Stage" } });
        Assert.Equal(save, loaded.UserDataInfos.Single().Data);
    }

    [Fact]
    public async Task A_database_of_version_0_1_0_keeps_its_player_and_his_contests()
    {
        await Stop();
        // The new server's file has to go first, as the script is meant to fill an empty database.
        File.Delete(DatabasePath);
        using (var old = new SqliteConnection($"Data Source={DatabasePath};Pooling=False"))
        {
            old.Open();
            using var write = old.CreateCommand();
            write.CommandText = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "database-0.1.0.sql"));
            write.ExecuteNonQuery();
        }
        await Start();

        using var client = new TestClient(Address, Player) { Run = "old" };
        // The login must find the player from the script. If the old data were dropped, the server
        // would create a new account here and IsNew would be true.
        Assert.False((await client.Login()).IsNew);
        Assert.Equal(250, (await client.Balances()).Jewel);
        Assert.Equal(1500, (await client.Ask<BossRaidRankListResponse>(new BossRaidRankListRequest { Type = 1 })).RankInfo.MyRank.Score);
        Assert.Equal((int)GameErrorCodes.InvalidSituation, await client.StatusOf(new BossRaidShopRequest { Id = 1 }));
        await client.Ask<BossRaidBattleEndSweepResponse>(new BossRaidBattleEndSweepRequest { Point = 1500, SweepCount = 1 });
        var raid = (await client.Ask<GuildRaidInfoResponse>(new GuildRaidInfoRequest())).RaidInfo.RankLists;
        Assert.Equal((3, 30), raid.Where(row => row.Uid == client.Uid).Select(static row => (row.BossLevel, row.Score)).Single());

        // Leads into the next week, for which the old one's results and rewards are due. The token
        // has expired by then, so the client logs in again.
        Clock.Now = Clock.Now.AddDays(7);
        await client.Login();
        Assert.InRange((await client.Ask<BossRaidRankRewardResponse>(new BossRaidRankRewardRequest())).MyRank.Rank, 1, 100);
        Assert.InRange((await client.Ask<GuildRaidRankRewardResponse>(new GuildRaidRankRewardRequest())).MyRank.Rank, 1, 3);
        Assert.Equal(100, (await client.Ask<LeagueResultResponse>(new LeagueResultRequest())).ResultData.Trophy);
    }

    [Theory, InlineData(Damage.Emptied), InlineData(Damage.Halved), InlineData(Damage.Overwritten), InlineData(Damage.Deleted)]
    [InlineData(Damage.OneSaveChanged)]
    public async Task A_damaged_database_is_set_aside_and_restored(Damage damage)
    {
        await PlayAndStop();
        Apply(damage, DatabasePath);

        await Start();

        ExpectError("restored");
        Assert.True(Server.WasRestored);
        // A deleted file leaves nothing to set aside. In the other cases the damaged one must be
        // kept next to the restored one.
        Assert.Equal(damage != Damage.Deleted, File.Exists(DatabasePath + ".damaged"));
        await AssertProgress();
    }

    [Theory, InlineData(Damage.Emptied), InlineData(Damage.Halved), InlineData(Damage.Overwritten)]
    public async Task A_damaged_backup_is_replaced_without_a_word(Damage damage)
    {
        await PlayAndStop();
        Apply(damage, DatabasePath + ".backup");
        await Start();
        // The database itself is intact, so there is nothing to restore. The server notices the
        // bad backup and must write a good one in this run.
        Assert.False(Server.WasRestored);
        await Stop();

        // Now the database is damaged as well. The progress can come only from the backup that the
        // run before has replaced.
        Apply(damage, DatabasePath);
        await Start();
        ExpectError("restored");
        await AssertProgress();
    }

    [Theory, InlineData(Damage.Emptied), InlineData(Damage.Overwritten)]
    public async Task Without_a_backup_every_start_stops_and_names_the_file_until_it_is_deleted(Damage damage)
    {
        await PlayAndStop();
        Apply(damage, DatabasePath);
        Apply(damage, DatabasePath + ".backup");

        // The second start must fail like the first. If the first one had moved or emptied the
        // file, the second would begin with a new database and the player's data would be lost
        // unnoticed.
        for (int start = 0; start < 2; start++)
        {
            var error = await Assert.ThrowsAsync<StorageException>(() => Start());
            Assert.Equal((StorageFault.Damaged, DatabasePath), (error.Fault, error.Path));
        }

        File.Delete(DatabasePath);
        // With the file gone the server starts afresh despite the damaged backup. No error is
        // announced here, so one in the log would fail the test.
        await Start();
    }

    [Fact]
    public async Task A_server_that_is_killed_has_a_backup_from_the_last_minutes()
    {
        using var client = await Login(Player);
        await client.Save("Stage", save);
        // Lets enough time pass for a new backup to be due at the next call, which is the one that
        // earns the gems.
        Clock.Now = Clock.Now.AddMinutes(5);
        await client.Earn(200);
        await AwaitBackupWithGems();
        // Taken before Stop, since an orderly stop may write a backup of its own. Putting this
        // copy back afterwards leaves what a killed server would have left.
        byte[] backupWhileRunning = File.ReadAllBytes(DatabasePath + ".backup");
        await Stop();

        File.WriteAllBytes(DatabasePath + ".backup", backupWhileRunning);
        Apply(Damage.Emptied, DatabasePath);
        await Start();

        ExpectError("restored");
        await AssertProgress();
    }

    /// <summary>The backup is written after the reply.</summary>
    async Task AwaitBackupWithGems()
    {
        // A second account, whose calls give the server a chance to write a backup. It must own
        // nothing, because the query below adds up the balances of all players.
        using var client = await Login();
        for (int tries = 0; tries < 100; tries++)
        {
            // Opened to read only, so that looking at the backup can't change it, and closed again
            // before the wait, so that the server can replace it.
            using (var backup = new SqliteConnection($"Data Source={DatabasePath}.backup;Mode=ReadOnly;Pooling=False"))
            {
                backup.Open();
                using var gems = backup.CreateCommand();
                gems.CommandText = "SELECT sum(amount) FROM balances";
                // SQLite returns whole numbers as long, hence 200L. A sum over no rows is DBNull,
                // which doesn't match and leads to another try. The tries go on for at least 100 *
                // 50 ms, or 5 seconds.
                if (gems.ExecuteScalar() is 200L) return;
            }
            await Task.Delay(50);
            await client.Balances(); // A backup that was under way delays the next one to another call.
        }
        Assert.Fail("There is no backup of the last call.");
    }

    async Task PlayAndStop()
    {
        using var client = await Login(Player);
        await client.Save("Stage", save);
        await client.Earn(200);
        await Stop();
    }

    async Task AssertProgress()
    {
        using var client = await Login(Player);
        Assert.Equal(200, (await client.Balances()).Jewel);
        Assert.Equal(save, (await client.Ask<UserDataLoadResponse>(new UserDataLoadRequest { Categories = { "Stage" } })).UserDataInfos.Single().Data);
    }

    /// <summary>
    /// Spoils a file in place. Overwritten uses a fixed seed, so each run writes the same bytes.
    /// OneSaveChanged puts four letters into the save, 20 bytes after its start, and keeps the
    /// length of the file; it needs a database that holds the save as plain text. Deleted returns
    /// early, as the write at the end would create the file again.
    /// </summary>
    static void Apply(Damage damage, string file)
    {
        byte[] bytes = File.ReadAllBytes(file);
        switch (damage)
        {
            case Damage.Emptied: bytes = []; break;
            case Damage.Halved: bytes = bytes[..(bytes.Length / 2)]; break;
            case Damage.Overwritten: new Random(1).NextBytes(bytes); break;
            // SQLite's own check doesn't notice this.
            case Damage.OneSaveChanged: "AAAA"u8.CopyTo(bytes.AsSpan(bytes.AsSpan().IndexOf(Encoding.ASCII.GetBytes(save)) + 20)); break;
            case Damage.Deleted: File.Delete(file); return;
        }
        File.WriteAllBytes(file, bytes);
    }
}
