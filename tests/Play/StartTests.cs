using Thornvale.Server;

namespace Thornvale.Play.Tests;

public sealed class StartTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
    readonly MemoryFiles files = new();
    GameServer server = null!;

    public async Task InitializeAsync() => server = await GameServer.Start(new ServerSettings
    {
        DataFolder = folder, ContentFolder = ContentFolder.Default.Path,
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_guest_takes_a_name_plays_and_comes_back()
    {
        int uid;
        using (var game = new HeadlessGame(server.Address, files))
        {
            game.Start();
            game.PlayUntil(() => SplashManager.IsReady, "the game data");
            Assert.False(LogInManager.IsAuthDone);

            _ = LogInManager.LoginGuest();
            game.PlayUntil(() => PDManager.IsInitialized, "the player");
            game.PlayUntil(() => !SplashManager.IsPlayerDataLoadDone && PDManager.SAVE_LOCK, "the question for a name");
            _ = TakeName("Foxglove");
            game.PlayUntil(() => SplashManager.IsPlayerDataLoadDone, "the way in");
            uid = GrpcManager.GetUserUid();
            PDManager.Data.AlwaysSave.TotalMonsterKillCount = 77;
            var save = PDManager.SaveImmediately(eUserData.AlwaysSave);
            game.PlayUntil(() => save.IsDone, "the save");
        }

        using (var game = new HeadlessGame(server.Address, files))
        {
            game.Start();
            game.PlayUntil(() => SplashManager.IsPlayerDataLoadDone, "the way back in");
            Assert.Equal(uid, GrpcManager.GetUserUid());
            Assert.Equal(("Foxglove", 77), (PDManager.Data.Profile.Nickname, PDManager.Data.AlwaysSave.TotalMonsterKillCount));
            Assert.False(PDManager.IsNewUser);

            SplashManager.EnterGame();
            game.PlayUntil(() => PDManager.Data.AlwaysSave.TotalMonsterKillCount > 77, "the first victory");
        }
    }

    /// <summary>As the popup does that asks for it.</summary>
    static async Task TakeName(string name)
    {
        var answer = await NetworkManager.RequestSetUserNickName(name);
        PDManager.Data.Profile.ChangeNickName(answer!.NicknameInfo.NickName);
    }
}
