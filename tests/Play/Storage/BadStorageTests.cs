/*
 * Damages, blocks or outdates what the game has stored and checks that the next start still finds
 * the account. A first Run creates the state, the test changes files, the database or the clock,
 * and a further Run reads the result. ReachTitle goes only as far as the touch bar, where the
 * login is done and the player's data can be read. Files are changed through Machine.Files, which
 * can also pretend to be full or unreadable.
 */
using Com.Quillfen.Tech;
using Microsoft.Data.Sqlite;
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Play.Tests;

/// <summary>Whatever happens to the files, the player gets a true message or no trouble, and keeps the account.</summary>
public sealed class BadStorageTests : PlayTest
{
    static long Gems => PDManager.Data.Currency.GetAmount(eCurrencyType.GEM);

    [Fact]
    public void Each_local_file_may_be_emptied_halved_overwritten_or_unreadable()
    {
        int uid = PlayFirstRun();
        // Holds the intact contents, from which every round below starts.
        var originals = Machine.Files.Names.ToDictionary(static name => name, name => Machine.Files.Read(name)!);
        foreach (var (file, content) in originals)
        {
            byte[] noise = new byte[content.Length];
            // The fixed seed gives the same noise in every run, so a failure can be repeated.
            new Random(1).NextBytes(noise);
            // Null stands for a file that exists but can't be read; the other three are written in
            // its place.
            foreach (byte[]? damaged in (byte[]?[])[[], content[..(content.Length / 2)], noise, null])
            {
                // Repairs what the previous round has damaged, so that just one file is bad at a
                // time.
                foreach (var (name, original) in originals) Machine.Files.Write(name, original);
                if (damaged is null) Machine.Files.Unreadable = file;
                else Machine.Files.Write(file, damaged);
                Run(game =>
                {
                    ReachTitle(game);
                    Assert.True(uid == GrpcManager.GetUserUid(), $"With {damaged?.Length} bytes of {file} the account is lost.");
                });
                Machine.Files.Unreadable = null;
            }
        }
    }

    [Fact]
    public void While_nothing_can_be_stored_the_player_is_told_and_the_reward_waits()
    {
        long gems = 0;
        Run(game =>
        {
            game.Enter();
            gems = Gems + 5;
            Machine.Files.IsFull = true;
            // Can't reach the file now, so it has to be written later, once there is room again.
            Preference.SetPrefs(ePrefType.SOCIAL_ID, "changed");
            using (var other = new SqliteConnection($"Data Source={Path.Combine(Machine.ServerFolder, "server.db")};Pooling=False"))
            {
                other.Open();
                // The open transaction holds the write lock, so the server can't save the gems
                // until the block ends. The message must appear before that.
                using var writeLock = other.BeginTransaction();
                ItemSystem.AddItem((int)eCurrencyType.GEM, 5, "test", "test");
                game.Mouse.Await(LanguageManager.GetServerFailureDesc());
            }
            Machine.Files.IsFull = false;
            game.Mouse.Tap(LanguageManager.GetPopupNetworkErrorButtonRetry());
            game.Close();
        });
        Run(game =>
        {
            ReachTitle(game);
            // Both the gems and the preference have outlasted the failure, and the retry hasn't
            // added the gems twice.
            Assert.Equal((gems, "changed"), (Gems, Preference.GetPrefs(ePrefType.SOCIAL_ID, "")));
        });
    }

    [Fact]
    public void A_stored_Apple_login_is_resumed()
    {
        int uid = 0;
        Run(game =>
        {
            game.Enter();
            uid = GrpcManager.GetUserUid();
            // Links the Apple login to the current account first, since only then can the switch
            // lead to the same account.
            var change = NetworkManager.RequestPlatform(static async grpc =>
                await grpc.AddOrUpdateAuthInfoAsync(AuthPlatform.Apple, "apple") && await grpc.SwitchAccountAsync(AuthPlatform.Apple, "apple"));
            game.Until(() => change.IsDone, "the switch");
        });
        Run(game =>
        {
            ReachTitle(game);
            Assert.Equal((uid, false), (GrpcManager.GetUserUid(), GrpcManager.Instance.IsLoggedIn(AuthPlatform.Guest)));
        });
    }

    [Fact]
    public void The_login_and_the_clock_work_after_2038()
    {
        Machine.Clock.Pass(TimeSpan.FromDays(13 * 365));
        // Started after the clock was moved, so that the server too begins in the later time.
        Machine.StartServer();
        Run(game =>
        {
            game.Enter();
            Assert.InRange(NetworkManager.LastResponseTimeStamp - Machine.Clock.GetUtcNow().ToUnixTimeSeconds(), -2, 2);
        });
    }

    static void ReachTitle(GameRun game)
    {
        Startup.Run();
        game.LogIn();
        game.Mouse.Await("goTouchBar");
    }

    int PlayFirstRun()
    {
        int uid = 0;
        Run(game =>
        {
            game.Enter();
            game.Until(static () => PDManager.Data.AlwaysSave.TotalMonsterKillCount > 0, "the first kill");
            uid = GrpcManager.GetUserUid();
            game.Close();
        });
        return uid;
    }
}
